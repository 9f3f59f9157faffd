// The odds of options: fortune cards, traits, an item's changed options; and how an enchantment can end.
#include "core/Items.h"
#include "core/Texts.h"
#include "data/companions/TextData_SinSeongInfo.h"
#include "data/growth/TextData_FortuneInfo.h"
#include "data/items/TextData_DoonGapJadeInfo.h"
#include "data/items/TextData_ItemCreationInfo.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/draws/odds/OddsWindow.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemTexts.h"

namespace {
constexpr double million = 1'000'000;
std::string shortPercent(int part) { return fmt::format("{:.6g}%", double(part) / million * 100); }
std::string stat(int index, int value) {
  const auto [name, amount] = items().statAndValue(index, value);
  return name + " " + amount;
}

template <class Materials>
std::vector<Odds::Page> traitPages(const Materials& materials, ItemDetailType kind) {
  constexpr int anyDeal = 15;
  std::vector<Odds::Page> pages;
  for (const auto& [index, material] : materials) {
    const _TextData_ItemInfo_New* item = index != 0 ? items().find(index) : nullptr;
    if (!item || ItemDetailType(item->iItem_DetailType) != kind || item->iItem_DealType != anyDeal) continue;
    Odds::Grade all;
    for (const class_EnchantOption& one : material.EnchantOptionList) {
      if (one.iEnchantOption == 0) continue;
      const auto [name, most] = items().statAndValue(one.iEnchantOption, one.iMax);
      all.lines.push_back({fmt::format("{} ({} ~ {}{})", name, one.iMin, one.iMax, most.ends_with('%') ? "%" : ""),
                           shortPercent(one.iEnchantOptionPer)});
    }
    pages.insert(pages.begin(), {item->GetName(false), {all}});
  }
  return pages;
}

std::string placeName(int place) {
  static const std::map<int, const char*> names = {
      {0, "HELMET"},   {1, "TOP"},  {2, "BOTTOM"}, {3, "SHOES"},     {4, "WEAPON"}, {5, "SUBWEAPON"}, {6, "NECKLACE"},
      {7, "BRACELET"}, {9, "RING"}, {11, "BELT"},  {12, "SHOULDER"}, {13, "GLOVE"}, {14, "NORIGAE"},  {15, "PALTOSHI"}};
  const auto name = names.find(place);
  return name == names.end() ? "" : tr(std::string("UI.OPTIONTRADE.EQUIP_ITEM.") + name->second);
}
}  // namespace

// Fortune cards; a page for each colour.
class UICon_ConfirmWin_FortuneProb : public OddsWindow {
 public:
  using UICon::Open;
  void Open(int tab) {
    const TextData_FortuneInfo& table = TextDataHolder::GetTextData_FortuneInfo();
    const auto* colors = table.m_dicTextData_FortuneGroup.find(tab);
    if (!colors) return;
    const std::string* name = table.m_dicTextData_FortuneInfoTab.find(tab);
    Odds odds{name ? tr("UI.FORTUNE.PROB_TITLE_MAIN_NAME", {{"<MAINTAB>", *name}}) : tr("UI.FORTUNE.PROB_TITLE"), {}};
    for (const auto& [color, rows] : *colors) {
      Odds::Grade all;
      for (const auto* row : rows)
        all.lines.push_back({stat(row->iStat_index, row->iStat_Value), percent(row->iPercent / million, 4)});
      odds.pages.push_back({tr(fmt::format("UI.FORTUNE.PROB.MAINTAB_{}_SUBTAB_{}", tab, color)), {all}});
    }
    show(odds);
  }
};
WINDOW(UICon_ConfirmWin_FortuneProb, UICon_ConfirmWin_FortuneProb, Small, UIHigh, 0)
OPENS(ConfirmWin_FortuneProb, UICon_ConfirmWin_FortuneProb, Open)

// Traits; a page for each material, the last of the table first.
class UICon_ConfirmWin_SinsungProb : public OddsWindow {
 public:
  using UICon::Open;
  void Open(enum_SinsungType type) {
    const bool beasts = type == enum_SinsungType::Sinsu;
    show({tr(beasts ? "UI.SINSUNG.ENCHANT.PROBABLILTY.TITLE_1" : "UI.SINSUNG.ENCHANT.PROBABLILTY.TITLE_2"),
          beasts ? traitPages(TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo,
                              ItemDetailType::Sinsu_EngraveMaterial)
                 : traitPages(TextDataHolder::GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo,
                              ItemDetailType::Transform_EngraveMaterial)});
  }
};
WINDOW(UICon_ConfirmWin_SinsungProb, UICon_ConfirmWin_SinsungProb, Small, UIHigh, 0)
OPENS(ConfirmWin_SinsungProb, UICon_ConfirmWin_SinsungProb, Open)

// What an item's options can change into.
class UICon_ConfirmWin_OptionTradeProb : public OddsWindow {
 public:
  using UICon::Open;
  void Open(int index) {
    const _TextData_ItemInfo_New* item = items().find(index);
    if (!item) return;
    Odds::Grade all;
    for (const auto& [key, row] : TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_indexKey_ItemCreationInfo)
      if (row.iType == item->iItem_DetailType && row.iRank == item->iItem_ItemRank)
        all.lines.push_back({replaced(stat(row.iOption, row.iValue), "+ ", ""), shortPercent(row.iPerCent),
                             ui::colorOfOption(row.strOptionRank_Effect)});
    show({fmt::format("{} {} 옵션 확률", tr(fmt::format("UI.OPTIONTRADE.EQUIP_ITEM.RANK.{}", item->iItem_ItemRank)),
                      placeName(item->iItem_EquipLoc)),
          {{"", {all}}}});
  }
};
WINDOW(UICon_ConfirmWin_OptionTradeProb, UICon_ConfirmWin_OptionTradeProb, Small, UIHigh, 0)
OPENS(ConfirmWin_OptionTradeProb, UICon_ConfirmWin_OptionTradeProb, Open)

// How the next enchantment of an item with this stone can end.
class UICon_Confirm_UpgradeProb : public UICon {
 public:
  WIDGETS(_Text_Title, _Text_ProbExplain)
  using UICon::Open;
  void Open(const ItemLiveData_New& owned, int stone) {
    if (!items().find(owned.index) || !items().find(stone)) return;
    unique_ = owned.unique;
    stone_ = stone;
    Open();
    show(owned);
  }
  void OnItemsChanged() override {  // its next step has other odds
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique_);
    item ? show(*item) : Close();
  }

 private:
  void show(const ItemLiveData_New& owned) {
    const _TextData_ItemInfo_New *item = items().find(owned.index), *its = items().find(stone_);
    _Text_Title =
        gradeColored(item->iItem_ItemRank, fmt::format("{} +{}", item->GetName(owned.boundType), owned.reinforcement));
    const int next = std::max(owned.reinforcement + 1, 0);
    const auto* row = TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(stone_, item->iItem_ItemRank, next);
    std::string text;
    const auto add = [&](const char* what, int part) {
      text += fmt::format("{}{} {}%", text.empty() ? "" : "\n", what, part / 100'000);
    };
    if (row) {
      constexpr int withoutGreatSuccess = 1;
      add("성공", row->iEnchant_Per_Up);
      if (its->iSpecialIndex != withoutGreatSuccess) add("대성공", row->iEnchant_Per_Perfect);
      add("유지", row->iEnchant_Per_Keep);
      add("하락", row->iEnchant_Per_Fail);
      add("초기화", row->iEnchant_Per_Zero);
      add("파괴", row->iEnchant_Per_Distruction);
    }
    _Text_ProbExplain = text;
  }
  uint64_t unique_ = 0;
  int stone_ = 0;
};
WINDOW(UICon_Confirm_UpgradeProb, UICon_Confirm_UpgradeProb, Small, UIHigh, 0)
OPENS(Confirm_UpgradeProb, UICon_Confirm_UpgradeProb, Open)
