#include "data/shop/TextData_CashShop.h"

#include "data/NumberPairs.h"
#include "data/TableRegistry.h"
#include "engine/base/Lists.h"
#include "engine/services/Device.h"
#include "net/packets/Shops.h"

TABLE("Vovadu_CashStoreInfo", TextData_CashShop, GetTextData_CashShop)

namespace {
constexpr int serverTab = 8, seasonPass = 6, stepUp = 5;

// The builds that are sold through a store of their own, by the names under which the stores know them.
constexpr struct {
  Platform platform;
  const char* application;
  Store store;
} builds[] = {
    {Platform::IPhone, "vovadu.apple", Store::Apple},    {Platform::MacOS, "vovadu.apple", Store::Apple},
    {Platform::Android, "vovadu.google", Store::Google}, {Platform::Android, "vovadu.galaxy", Store::Galaxy},
    {Platform::Android, "vovadu.onestore", Store::One},
};
}  // namespace

bool _TextData_CashShop::isLimited() const {
  return (iCashShop_LimitCondition_Type != 0 && iCashShop_LimitCondition_Type != 1) || iCashShop_LimitCost_Type != 0;
}

void TextData_CashShop::SetStore() {
  Store = ::Store::None;
  const Platform platform = Services::get<Device>().facts().platform;
  for (const auto& build : builds)
    if (build.platform == platform && build.application == Device::applicationId()) Store = build.store;
}

std::string TextData_CashShop::storeCode(const _TextData_CashShop& product) const {
  switch (Store) {
    case ::Store::Google:
    case ::Store::Galaxy: return product.strCashShop_PlaySotreProducCode;
    case ::Store::Apple: return product.strCashShop_AppSotreProducCode;
    case ::Store::One: return product.strCashShop_OneSotreProducCode;
    default: return product.strCashShop_WinProducCode;  // a desktop's
  }
}

bool TextData_CashShop::ReadTextData(const Asset& asset) {
  SetStore();
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CashShop x;
    r >> x.iCashShop_Index >> x.strCashShop_Sprite >> x.iCashShop_Tab >> x.iCashShop_TabType >> x.iCashShop_SubTab >>
        x.iCashShop_Order >> x.strCashShop_Name >> x.iCashShop_ExplainType >> x.strCashShop_Explain >>
        x.iCashShop_PriceType >> x.iCashShop_GoodsType >> x.iCashShop_LimitCondition_Type >>
        x.iCashShop_LimitCondition_Value >> x.iCashShop_LimitCost_Type >> x.iCashShop_LimitTime_Type >>
        x.iCashShop_LimitCnt >> x.iCashShop_Price_PlayStore >> x.iCashShop_Price_AppStore >> x.iCashShop_GainDia >>
        x.iCashShop_GainSilver >> x.iCashShop_GainCoin >> x.iCashShop_GainMileage >>
        x.strCashShop_PlaySotreProducCode >> x.strCashShop_AppSotreProducCode >> x.strCashShop_OneSotreProducCode >>
        x.strCashShop_WinProducCode >> x.uSaleEndTimestamp;
    x.dic_Goods = {{1, {1, x.iCashShop_GainDia}}, {4, {4, x.iCashShop_GainSilver}}, {2, {2, x.iCashShop_GainCoin}}};
    x.dicCashShop_Product = readPairs(r, 10, "item");
    r >> x.iCashShop_StoreCheck >> x.bCashShop_StorageCheck >> x.uSellType;

    dic_MainTab.add(x.iCashShop_Tab, GetMainTabName(x.iCashShop_Tab));
    if (x.iCashShop_GoodsType == seasonPass && !x.dicCashShop_Product.empty())
      dic_SeasonPass.add(x.dicCashShop_Product.begin()->first, x);
    if (!StoreCheck(x.iCashShop_StoreCheck)) return;
    offer(m_dicTextData_CashShop.add(x.iCashShop_Index, x) ? m_dicTextData_CashShop.at(x.iCashShop_Index)
                                                           : elsewhere_.emplace_back(std::move(x)));
  });
}

void TextData_CashShop::offer(const _TextData_CashShop& row) {
  if (row.iCashShop_Tab == serverTab) m_ServerMapping.add(row.iCashShop_Index, &row);
  if (row.isLimited()) dic_LimitItem.add(row.iCashShop_Index, 0);
  if (row.uSellType == 0) return;
  if (row.iCashShop_TabType != 0) dic_RecommandTabMapping[row.iCashShop_TabType].push_back(&row);
  addOnce(dic_SubTabMapping[row.iCashShop_Tab], row.iCashShop_SubTab);
  dic_SubTabList[row.iCashShop_SubTab].push_back(&row);
}

std::string TextData_CashShop::GetMainTabName(int id) const {
  switch (id) {
    case 0: return translation("UI.Cashstore.Tap.Name.Package");
    case 1: return translation("UI.Cashstore.Tap.Name.Summon");
    case 2: return translation("UI.Cashstore.Tap.Name.Nomal");
    case 3: return translation("UI.Cashstore.Tap.Name.Mileage");
    default: return {};
  }
}

void TextData_CashShop::Textdata_LimitSetting() {
  dic_LimitItem.clear();
  for (const auto& [index, row] : m_dicTextData_CashShop)
    if (row.isLimited()) dic_LimitItem.add(index, 0);
}

void TextData_CashShop::Textdata_StepUpSetting() {
  dic_StepUp_Product.clear();
  for (const auto& [index, row] : m_dicTextData_CashShop)
    if (row.iCashShop_LimitCondition_Type == stepUp) dic_StepUp_Product.add(row.iCashShop_LimitCondition_Value, 1);
}

void TextData_CashShop::SetStorageData(std::span<const CashShopLocker> locker) {
  dic_StorageProduct.clear();
  for (const CashShopLocker& entry : locker)
    if (entry.uLockerUnique != 0) dic_StorageProduct.add(entry.uLockerUnique, entry.CSIDX);
}

const _TextData_CashShop* TextData_CashShop::StorageData_Return(uint32_t _ui32Key) const {
  const int* product = dic_StorageProduct.find(_ui32Key);
  return product ? m_dicTextData_CashShop.find(*product) : nullptr;
}

std::vector<int> TextData_CashShop::StorageDataList_Return() const {
  std::vector<int> uniques;
  for (const auto& [unique, product] : dic_StorageProduct) uniques.push_back(int(unique));
  return uniques;
}

void TextData_CashShop::StorageData_Delete(ItemGainType _i32Type, uint32_t _ui32Unique) {
  if (_i32Type == ItemGainType::Single)
    dic_StorageProduct.erase(_ui32Unique);
  else
    dic_StorageProduct.clear();
}

void TextData_CashShop::forgetPlayer() {
  dic_BuyList.clear();
  dic_StorageProduct.clear();
  Textdata_LimitSetting();
  _SaveLimit_CashShop = nullptr;
  iCnt = 1;
}
