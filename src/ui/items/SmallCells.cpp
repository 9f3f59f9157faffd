#include "ui/items/SmallCells.h"

#include "core/Items.h"
#include "core/Shops.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "ui/Helpers.h"

namespace {
// "캐릭터 일간 구매 제한 : 1 / 3"
std::string limitText(const _TextData_NPCShopInfo_New& product, int bought) {
  static constexpr const char *whose[] = {"SYSTEM.BASIC.ID", "SYSTEM.BASIC.SERVER", "SYSTEM.BASIC.CHARACTER"},
                              *often[] = {"UI.Achievement.Monthly", "UI.Achievement.Week", "UI.Achievement.Daily"};
  const auto word = [](const auto& words, int number) {
    return number >= 1 && number <= 3 ? tr(words[number - 1]) + " " : "";
  };
  const std::string line = fmt::format("{}{}{} : {} / {}", word(whose, product.iCashShop_LimitType1),
                                       word(often, product.iCashShop_LimitType2), tr("SYSTEM.BUY.LIMIT"), bought,
                                       product.iCashShop_LimitCnt);
  return bought >= product.iCashShop_LimitCnt ? UIManager::RichTextColor(enum_TextColor::Red, line) : line;
}
}  // namespace

void ListItem_Store::SetListItem_Shop(const _TextData_NPCShopInfo_New& TextData, bool IsOnAuto) {
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(TextData.iNPCShop_ItemIndex);
  setActive(item != nullptr);
  if (!item)
    return Log::error(
        "SetListItem_Shop Error - 아이템 정보에 없는 아이템인덱스 : NPCShop의 인덱스 : {} _ 아이템 인덱스 {}",
        TextData.iNPCShop_Index, TextData.iNPCShop_ItemIndex);
  itemIcon_New->SetItemIcon(TextData.iNPCShop_ItemIndex, TextData.bNPCShop_ItemBoundType, 0);
  Text_ItemName = item->GetName(TextData.bNPCShop_ItemBoundType);
  Image_IsOnAuto.shown(IsOnAuto);
  Image_Coin.sprite(shop::priceSprite(TextData).name);
  Text_Price = grouped(shop::unitPrice(TextData));

  const int* bought = GameMain::dic_NpcShopInfo_Limit.find(TextData.iNPCShop_Index);
  iLimitCnt = bought ? TextData.iCashShop_LimitCnt : 0;
  setOrHide(Text_BuyLimit, bought ? limitText(TextData, *bought) : "");
}
void ListItem_Store::ClickListItem() { above<UICon>(*this).ClickListItem(object()); }

void SkillIcon::SetSkillIcon(int Skillindex, int SkillLevel) {
  _Skillindex = Skillindex;
  const auto* levels = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.find(Skillindex);
  const auto* row = levels ? levels->find(SkillLevel) : nullptr;
  Image_SKillImage.shown(row);
  if (row) Image_SKillImage.sprite(UIManager::GetSprite(row->Skill_Icon, AtlasType::BundleSkill).name);
}
