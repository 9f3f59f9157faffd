#include "features/books/UICon_ItemBook.h"

#include "core/AddedEffects.h"
#include "core/Collections.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/books/Books.h"
#include "features/itemdetail/OtherRooms.h"
#include "ui/Helpers.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/widgets/PowerText.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_New_ItemBook, UICon_ItemBook, Full, UIMiddle, 0)

namespace {
const TextData_ItemDogam& book() { return TextDataHolder::GetTextData_ItemDogam(); }

// The kinds in their groups: weapons, armour, jewellery.
constexpr int kindAt[UICon_ItemBook::kinds] = {4, 5, 6, 7, 19, 0, 1, 2, 3, 10, 15, 16, 11, 12, 13, 18};
constexpr int firstOf[] = {0, 5, 12};
int groupOf(int place) { return place < firstOf[1] ? 0 : place < firstOf[2] ? 1 : 2; }

const _TextData_ItemInfo_New* itemOf(const _TextData_ItemDogam& entry) { return items().find(entry.iItemIndex); }
bool canRegister(const _TextData_ItemDogam& entry) {
  return holds(book().list_CanRegist_DogamItemIndex, entry.iItemIndex) && !book().dic_AttainDogam.get(entry.iIndex);
}

// Where the player was when he went to look for an item in the exchange.
struct Place {
  int tab = 0, grade = 0, entry = 0;
};
State<Place> leftAt = fresh;
}  // namespace

// --- an entry

void ListItem_ItemType::show(int index) {
  const _TextData_ItemDogam* entry = book().dic_ItemDogam.find(index);
  const auto* item = entry ? itemOf(*entry) : nullptr;
  if (!item) return;
  DataKey = index;
  const bool registered = book().dic_AttainDogam.get(index);
  itemIcon_New->SetItemIcon(item->iItem_Index, false, 0);
  for (size_t i = 0; i < Image_GradeBg.size(); ++i) Image_GradeBg[i].shown(int(i) + 1 == item->iItem_ItemRank);
  Text_Name = items().GetItemHexColorCodes(item->iItem_ItemRank) + brokenLines(entry->strItemName) + "</color>";
  Go_Filter.shown(!registered);
  Go_Completed.shown(registered);
  Go_Badge.shown(canRegister(*entry));
}
void ListItem_ItemType::ClickItem() { above<UICon_ItemBook>(*this).pick(int(DataKey)); }

void ListItem_ItemTypeInfo::show(int index) {
  const _TextData_ItemDogam* entry = book().dic_ItemDogam.find(index);
  const auto* item = entry ? itemOf(*entry) : nullptr;
  if (!item) return;
  if (std::exchange(entry_, index) != index) readFromTop(*this);
  Text_ItemName = item->GetName(false);
  Text_Ability = items().GetStatData(entry->iAbility, entry->iStat);
  const bool registered = book().dic_AttainDogam.get(index);
  Text_Ability.textColor(registered ? Color{0, 1, 0, 1} : Color{0.5f, 0.5f, 0.5f, 1});
  Text_Job = items().GetItem_Job(item->iItem_Index);
  Text_Rank = items().GetRankText(item->iItem_ItemRank);
  setOrHide(Text_Expain, item->strItem_Explain.empty() ? "" : item->GetExplain());
  std::string stats;
  for (const auto& [stat, values] : item->dicItem_Stats)
    if (!values.empty() && values[0] > 0)
      stats += (stats.empty() ? "" : "\n") + items().GetStatData(stat, values[0]);
    else
      Log::error("장비도감 수집 아이템 중 기본 효과 0인 아이템이 있다...? 이름 : {}, 해당 스탯 인덱스: {}",
                 item->GetName(false), stat);
  Text_Stat = stats;
  Text_Weight = item->iItem_Weight;
  Text_Price = item->iItem_SellingPrice;
  usable(Button_DogamRegist, canRegister(*entry));
}

void ListItem_ItemTypeInfo::Click_DogamRegist() {
  withScreen<UICon_MiniInven>([entry = entry_](UICon_MiniInven& picker) {
    picker.Open_For_DogamInfo(entry, [entry](const ItemLiveData_New& item) {
      const auto send = [entry, unique = item.unique] {
        if (GameMain::inventoryItems_New.contains(unique)) NetworkMain::DogamRegist(0, entry, uint32_t(unique));
      };
      const auto answer = [send, reinforced = item.reinforcement > 0](bool yes) {
        if (yes && reinforced) return ask(*UIManager::instance, tr("UI.ITEM.REINFORCE.STATE.CONFIRM"), send);
        if (yes) send();
      };
      UIManager::Confirm_Win_ItemCheck(Asker(*UIManager::instance).hears(answer), item, 1,
                                       tr("UI.UICon.Item.Detail.Dogam.Warn"), tr("UI.UICon.Item.Detail.Dogam"),
                                       tr("UI.UICon.Item.Detail.Cancel"), tr("UI.UICon.Item.Detail.Regist"));
    });
  });
}
void ListItem_ItemTypeInfo::Click_Exchange() {
  const _TextData_ItemDogam* entry = book().dic_ItemDogam.find(entry_);
  if (!entry) return;
  UIManager::PreviousUI = enum_UICon::UICon_New_ItemBook;
  UIManager::searchInExchange(entry->iItemIndex);
}

// --- the screen

void UICon_ItemBook::onBuilt() {
  Button_Guides.onClick([this] { OpenGuide("guides", 0); });
  InfinitScroll.fill([this](ListItem_ItemType& row, int i) { row.show(list_ItemType[size_t(i)]); });
  for (size_t i = 0; i < kinds; ++i) Text_ItemType[i] = items().GetString_DetailType(kindAt[i]);
  showPower(*this, Text_Power, ContentsPower::ItemBook);
}
void UICon_ItemBook::fill() {
  SujibTabList = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibTabClass.keys();
  std::sort(SujibTabList.begin(), SujibTabList.end());
  for (size_t i = 0; i < Text_InnerTab.size(); ++i) {
    Text_InnerTab[i].shown(i <= SujibTabList.size());
    if (i > 1 && i <= SujibTabList.size())
      Text_InnerTab[i] = tr("UI.ItemBook.SeasonMaintab." + std::to_string(SujibTabList[i - 1]));
  }
  BadgeManager_New::SetDogamRegisterable_Item();
  BadgeManager_New::SetSuJibRegisterable_Item();
  InfinitScroll.count(0);  // it begins at its top
  const int tab = std::exchange(leftAt.tab, 0);
  ClickInnerCon(tab);
  if (tab > 0) ItemSujib->ClickSubTab(leftAt.grade);
}
void UICon_ItemBook::onDisabled() {
  if (UIManager::PreviousUI == enum_UICon::UICon_New_ItemBook)
    leftAt = {innerTab_, ItemSujib->subTab(), int(InfinitScroll.chosen().value_or(0))};
}

void UICon_ItemBook::ClickInnerCon(int iTab) {
  if (iTab > int(SujibTabList.size()) || !Tabs(Text_InnerTab, Obj_MainTabSelected).pick(iTab)) return;
  innerTab_ = iTab;
  for (Widget* part : {&DogamInnerCon, &DogamSubCon}) part->shown(iTab == 0);
  SujibInnerCon.shown(iTab > 0);
  if (iTab > 0) return ItemSujib->ClickMainTab(SujibTabList[size_t(iTab - 1)]);
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of what a collection takes
  iSaveTab = -1;
  const _TextData_ItemDogam* entry = book().dic_ItemDogam.find(std::exchange(leftAt.entry, 0));
  const auto* item = entry ? itemOf(*entry) : nullptr;
  const auto place = std::find(std::begin(kindAt), std::end(kindAt), item ? item->iItem_DetailType : kindAt[0]);
  const int kind = place == std::end(kindAt) ? 0 : int(place - std::begin(kindAt));
  ClickSearchTab(groupOf(kind));
  if (kind != iMainTab) ClickMainTab(kind);
  if (item) pick(entry->iIndex);
}

void UICon_ItemBook::ClickSearchTab(int group) {
  if (group < 0 || size_t(group) >= list_SearchTab.size()) return;
  iSaveTab = iSaveTab == group ? -1 : group;
  Widget* const unfolded[] = {&Image_Active_Weapon, &Image_Active_Armor, &Image_Active_Accessories};
  for (int i = 0; i < 3; ++i) {
    const bool open = i == iSaveTab;
    unfolded[i]->shown(open);
    Image_Dropdown[size_t(i)].sprite(open ? "glyph.up" : "glyph.down");
    Image_SubTabSelected[size_t(i)].shown(open);
    UIManager::SetTextColor(open ? enum_TextColor::Yellow : enum_TextColor::Gray, list_SearchTab[size_t(i)]);
  }
  InfinitScroll->setActive(iSaveTab >= 0);
  Obj_NoneList.hide();
  if (iSaveTab >= 0) ClickMainTab(firstOf[group]);
}
void UICon_ItemBook::ClickMainTab(int kind) {
  if (!Tabs(Text_ItemType, InnerTab_Selected).pick(kind)) return;
  const bool another = std::exchange(iMainTab, kind) != kind;
  pick(0);
  ItemFind(another);
  OnBadges();
}

// What can be registered now comes first, then the better items.
void UICon_ItemBook::ItemFind(bool fromTop) {
  std::vector<std::tuple<bool, int, int>> found;
  for (const auto& [index, entry] : book().dic_ItemDogam)
    if (const auto* item = itemOf(entry); item && entry.iType == kindAt[iMainTab])
      found.emplace_back(!canRegister(entry), -item->iItem_ItemRank, -index);
  std::sort(found.begin(), found.end());
  list_ItemType.clear();
  for (const auto& [later, grade, index] : found) list_ItemType.push_back(-index);
  fromTop ? InfinitScroll.count(found.size()) : InfinitScroll.keep(found.size());
  Obj_NoneList.shown(found.empty() && iSaveTab >= 0);
}

void UICon_ItemBook::pick(int entry) {
  UIManager::UIClose(enum_UICon::UICon_MiniInven);  // it offers what suits the last one
  InfinitScroll.choose(entry == 0 ? std::nullopt : std::optional<int64_t>(entry));
  Go_InfoCon->setActive(entry != 0);
  Go_AllStatInfoCon.shown(entry == 0);
  if (entry != 0) Go_InfoCon->show(entry);
}

void UICon_ItemBook::OnBadges() {
  const auto& can = book().list_CanRegist_DogamItemIndex;
  std::array<int, kinds> all{}, registered{};
  std::array<bool, kinds> waits{};
  for (const auto& [index, entry] : book().dic_ItemDogam) {
    const size_t kind = size_t(std::find(std::begin(kindAt), std::end(kindAt), entry.iType) - std::begin(kindAt));
    if (kind >= kinds) continue;
    ++all[kind];
    registered[kind] += book().dic_AttainDogam.get(index);
    waits[kind] |= canRegister(entry);
  }
  bool groups[3] = {};
  for (size_t i = 0; i < kinds; ++i) {
    Text_ItemType_Progress[i] = withDecimals(all[i] ? 100.0 * registered[i] / all[i] : 0, 2) + "%";
    dic_Badge[i].shown(waits[i]);
    groups[groupOf(int(i))] |= waits[i];
  }
  Badge_Weapon.shown(groups[0]);
  Badge_Armor.shown(groups[1]);
  Badge_Accessories.shown(groups[2]);

  std::set<int> tabs;
  for (const int place : GameMain::listSuJibRegisterable_Item) {
    const auto* row = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.find(place);
    if (const auto* collection = row ? books::collection(row->iSuJibItem_SID) : nullptr)
      tabs.insert(collection->iSuJib_Tab);
  }
  InnerTab_Badge[0].shown(!can.empty());
  for (size_t i = 1; i < InnerTab_Badge.size(); ++i)
    InnerTab_Badge[i].shown(i <= SujibTabList.size() && tabs.count(SujibTabList[i - 1]));

  usable(Button_AllRegist, !can.empty());
  drawTotals();
  if (SujibInnerCon.shown()) return ItemSujib->Reflesh();
  InfinitScroll.refresh();  // an entry keeps its place until its kind is chosen again
  if (Go_InfoCon->activeSelf()) Go_InfoCon->refresh();
}
void UICon_ItemBook::drawTotals() {
  const std::string stats = growthText(enum_AddEffectType::ItemDogamBuff);
  _Text_Stat = stats;
  _Text_Stat.shown(!stats.empty());
  _Obj_StatListNone.shown(stats.empty());
}

void UICon_ItemBook::ClickAllRegist() {
  const auto& can = book().list_CanRegist_DogamItemIndex;
  const bool reinforced =
      std::any_of(GameMain::inventoryItems_New.begin(), GameMain::inventoryItems_New.end(), [&](const auto& held) {
        const ItemLiveData_New& item = held.second;
        return item.reinforcement > 0 && holds(can, item.index) && UICon_MiniInven::booksTake(item);
      });
  ask(*this,
      Question{.text = tr("UI.ITEM_DOGAM.ALL_REGIST_CONTENT"),
               .more = reinforced ? tr("UI.ITEM.REINFORCE.STATE.CONFIRM") : ""},
      [] { NetworkMain::DogamRegist(1, 0, 0); });
}

void UICon_ItemBook::registered(const std::vector<int>& entries) {
  if (entries.size() > 1) GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  UIManager::afterRewards(*this, [this, entries] {
    constexpr int done = 6;
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
      if (row->activeSelf() && holds(entries, int(row->DataKey)))
        GameMain::OutPoolEffect_UI_ItemIcon_Set(done, static_cast<ListItem_ItemType&>(*row).itemIcon_New->object());
  });
  OnBadges();
}
