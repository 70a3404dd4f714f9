// The phone bundles start here: the host application then creates the component "folianter".
import '@/startup';
