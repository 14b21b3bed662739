/*
 * Puts the order feature together for the shell: seven models and a table of screens, handed to
 * defineFeature under one name. The models are imported statically and load along with this
 * module. Each screen sits behind a function with a dynamic import, so its module is requested
 * when that function runs. The type of the same table is then merged into the shell's
 * FeatureRoutes, so that the type checker knows the routes that are registered.
 */
import { defineFeature, screen } from '#/shell/feature';
import { orderDeliveryAndInstallDetails } from './deliveries/track/trackModel';
import { orderManage } from './model/orderManageModel';
import { ocrCamera } from './photos/ocrCameraModel';
import { rapidDeliveryOrderDetailQo } from './rapid/rapidDetailModel';
import { rapidDeliveryOrder } from './rapid/rapidOrderModel';
import { shipment } from './shipment/shipmentModel';
import { warrantyBinding } from './warranty/binding/warrantyBindingModel';

/**
 * The keys are the route names, and their spelling is not uniform: orderResult and orderVirtual
 * start in lower case. These two also pass slidePopEnabled: false, unlike the other screens here.
 */
const routes = {
  AuditVoucherImageUpload: screen(() => import('./photos/OrderImageUploadView')),
  ExtendeWarrantyH5Webview: screen(() => import('./partner/ExtendeWarrantyH5Webview')),
  ExtendeWarrantyOrderDetail: screen(() => import('./warranty/detail/ExtendeWarrantyOrderDetailView')),
  ExtendeWarrantyServiceCenter: screen(() => import('./warranty/center/ExtendeWarrantyServiceCenter')),
  HouseOrderDetailView: screen(() => import('./house/HouseOrderDetailView')),
  MasterOrderDetail: screen(() => import('./detail/master/MasterOrderDetailView')),
  OCRCamera: screen(() => import('./photos/camera/OCRCameraView')),
  OrderDeliveryAndInstallDetailsView: screen(() => import('./deliveries/track/OrderDeliveryAndInstallDetailsView')),
  OrderDistribute: screen(() => import('./deliveries/courier/OrderDistribute')),
  OrderDistributeDetail: screen(() => import('./deliveries/courier/OrderDistributeDetailView')),
  OrderEditShippingInfoView: screen(() => import('./deliveries/edit/OrderEditShippingInfoView')),
  OrderList: screen(() => import('./list/OrderListView')),
  OrderListPage: screen(() => import('./warranty/binding/OrderListPage')),
  OrderPrototypeDistribute: screen(() => import('./deliveries/sample/OrderPrototypeDistribute')),
  OrderSearchView: screen(() => import('./search/OrderSearchView')),
  orderResult: screen(() => import('./submitted/OrderResultView'), { slidePopEnabled: false }),
  orderVirtual: screen(() => import('./submitted/OrderVirtualPropertyView'), { slidePopEnabled: false }),
  PrintReceipt: screen(() => import('./receipt/PrintReceiptView')),
  ProductActivationInfo: screen(() => import('./photos/ProductActivationInfoView')),
  ProvisionalOrderDetail: screen(() => import('./quote/ProvisionalOrderDetailView')),
  RapidDeliveryOrderDetail: screen(() => import('./rapid/RapidDeliveryOrderDetail')),
  RapidDeliveryOrderDetailQo: screen(() => import('./rapid/RapidDeliveryOrderDetailQo')),
  RapidDeliveryOrderList: screen(() => import('./rapid/RapidDeliveryOrderList')),
  RapidProductDetailQo: screen(() => import('./rapid/RapidProductDetailQo')),
  Shipment: screen(() => import('./shipment/Shipment')),
  ShipmentConfirm: screen(() => import('./shipment/ShipmentConfirm')),
  ShipmentList: screen(() => import('./shipment/ShipmentList')),
  ShipmentRecordDetail: screen(() => import('./shipment/ShipmentRecordDetail')),
  WarrantyBindSubmit: screen(() => import('./warranty/binding/WarrantyBindSubmit')),
};

/**
 * Takes the very object whose type is merged below, so a screen added to the table reaches both
 * the registration and the types by one edit.
 */
export const orderFeature = defineFeature({
  name: 'order',
  models: [
    orderManage,
    orderDeliveryAndInstallDetails,
    ocrCamera,
    warrantyBinding,
    shipment,
    rapidDeliveryOrder,
    rapidDeliveryOrderDetailQo,
  ],
  routes,
});

/**
 * Declaration merging: this adds the key `order` to the shell's own interface and replaces nothing
 * there. It exists for the type checker alone and leaves no code at run time.
 */
declare module '#/shell/feature' {
  // The property has to match the feature's name above by hand; nothing in this module derives one
  // from the other.
  interface FeatureRoutes {
    order: typeof routes;
  }
}
