import type { AddressAttributes } from '.';

/** Where the map service looks for an address. Stored posts hold it. */
const searchAddress = 'https://www.google.com/maps/search/';

/**
 * The web address that shows a postal address on a map. Stored posts hold it as it stands here, so
 * only the first blank is written as "+", and nothing else is escaped.
 */
export function googleMapsUrl(attributes: AddressAttributes): string {
  const { address, addressLine2, addressLine3, city, region, postal, country } = attributes;
  const parts = [
    address && `${address},`,
    addressLine2 && `${addressLine2},`,
    addressLine3 && `${addressLine3},`,
    city && `+${city},`,
    region && `+${region},`,
    postal && `+${postal}`,
    country && `+${country}`,
  ];
  return (searchAddress + parts.join('')).replace(' ', '+');
}
