/*
 * Creates a success or an error notice at the press of a button and lists the notices. The buttons
 * only dispatch to the notices store, and the list is given no props by the sample.
 */
import { View } from 'react-native';
import { Button, NoticeList } from '@/controls';
import { noticesStore } from '@/notices';
import { useDispatch } from '@/platform';

export default function NoticeSample() {
  const { createSuccessNotice, createErrorNotice } = useDispatch(noticesStore);
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <View style={{ height: 48 }}>
        <Button onClick={() => createSuccessNotice('The post is saved.')}>Success</Button>
      </View>
      <View style={{ height: 48 }}>
        <Button onClick={() => createErrorNotice('The picture did not arrive.')}>Error</Button>
      </View>
      <NoticeList />
    </View>
  );
}
