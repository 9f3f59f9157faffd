#include "features/books/older/OlderCollections.h"

#include "core/Collections.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "data/settings/TextData_Define.h"
#include "features/books/Books.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "net/Handler.h"
#include "net/packets/Collections.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

SCREEN(UICon_Book_Item, UICon_Book_Item, Full, UIMiddle, 0)

namespace {
const auto& collections() { return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo; }
}  // namespace

void UICon_Book_Item::fill() {
  ItemSujib->object().show();
  ItemSujib->ClickListType(int(ItemBookListType::All));
  int first = tabs;
  for (int tab = tabs; tab-- > 0;) {
    const bool has = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibTabClass.contains(tab);
    Text_MainTab[size_t(tab)].object().parent()->setActive(has);
    if (has) first = tab;
  }
  ClickMainTab(first);
  OnBadges();
}
void UICon_Book_Item::ClickMainTab(int tab) {
  if (tabs_.pick(tab)) ItemSujib->ClickMainTab(tab);
}
void UICon_Book_Item::OnBadges() {
  for (Widget& badge : Badge_ListType) badge.hide();
  for (const int place : GameMain::listSuJibRegisterable_Item) {
    const auto* const row = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.find(place);
    const auto* const collection = row ? books::collection(row->iSuJibItem_SID) : nullptr;
    if (collection && collection->iSuJib_Tab >= 0 && collection->iSuJib_Tab < tabs)
      Badge_ListType[size_t(collection->iSuJib_Tab)].show();
  }
  Reflesh();
}

// --- beside the older item book

namespace {
constexpr const char* tabNames[] = {"무기", "방어구", "장신구", "마패", "비급서", "수집", "이벤트"};
constexpr int events = 6;  // the tab, and the last inner tab that is none of theirs

bool belongs(int inner, int tab) {
  switch (tab) {
    case 4: return inner <= 5;
    case 5: return inner <= 3 || inner == events;
    case events: return inner > events;
    default: return inner <= 3;
  }
}
int lastInnerTab() {
  const int count = TextDataHolder::GetTextData_Define().number("SujipEventTapCount");
  return std::clamp(count, events, SuJibContainer::innerTabs - 1);
}
}  // namespace

void SuJibContainer::onBuilt() {
  for (int i = 0; i < innerTabs; ++i)
    InnerSuJibTab[size_t(i)] = i > events
                                   ? TextDataHolder::GetTextData_Define().text("SujipEventTapName") + std::to_string(i)
                                   : TextDataHolder::GetTextData_ItemInfo().GetRankText(i + 1);
  ListItem_SuJib.fill([](ListItem_Book_Item& row, int i) { row.show(collections().keys()[size_t(i)], false); });
}
void SuJibContainer::fill() {
  ClickTab(0);
  ClickInnerTab(0);
}
void SuJibContainer::ClickTab(int tab) {
  tabs_.pick(tab);
  for (int i = 0; i < innerTabs; ++i) InnerSuJibTab[size_t(i)].shown(i <= lastInnerTab() && belongs(i, tab));
}
void SuJibContainer::ClickInnerTab(int tab) {
  for (size_t i = 0; i < Sujib_Tab.size(); ++i) Sujib_Tab[i] = tabNames[i];
  if (tab >= 0 && tab <= lastInnerTab())
    Sujib_Tab[size_t(tabs_.picked())] =
        fmt::format("{}<size=22>({})</size>", tabNames[tabs_.picked()], InnerSuJibTab[size_t(tab)].text());
  for (Widget& one : InnerSuJibTab) one.hide();
  SetSuJibList(true);
}
void SuJibContainer::SetSuJibList(bool bListInit) {
  const size_t all = collections().size(), complete = GameMain::listSuJibAttain.size();
  bListInit ? ListItem_SuJib.count(all) : ListItem_SuJib.keep(all);
  const float part = all ? float(complete) / float(all) : 0;
  Image_AchiveBar.fill(part);
  Text_Achive = fmt::format("{} / {} ({:.2f}%)", complete, all, part * 100);
  complete_ = complete;
}
void SuJibContainer::SuJibRegistResult() {
  if (complete_ == GameMain::listSuJibAttain.size()) tell("수집아이템을 등록했습니다.");  // else it hears of the reward
  SetSuJibList(false);
}

// --- the older item book

namespace {
const auto& book() { return TextDataHolder::GetTextData_ItemDogam(); }

const net::After onPlace(+[](const SP_SuJibRegist& reply) {
  auto* const shown = older::shown<SuJibContainer>();
  if (shown && reply.iResult == 0) shown->SuJibRegistResult();
});
}  // namespace

void DogamButtons::ClickSuJibTab() { above<DogamUIContainer>(*this).ClickSuJibTab(); }
void DogamButtons::ClickAcquireInfo() { above<DogamUIContainer>(*this).ClickAcquireInfo(); }
void DogamButtons::ClickSetInfo() { above<DogamUIContainer>(*this).ClickSetInfo(); }

void DogamUIContainer::onBuilt() {
  UICon_ItemBook::onBuilt();
  older::stand(*Buttons, {0, 1}, {690, -6});
  Buttons->show();
}
void DogamUIContainer::OnBadges() {
  UICon_ItemBook::OnBadges();
  const size_t all = book().dic_ItemDogam.size();
  const auto have = std::count_if(book().dic_AttainDogam.begin(), book().dic_AttainDogam.end(),
                                  [](const auto& entry) { return entry.second; });
  Buttons->Text_Achive = fmt::format("{} / {}", have, all);
}
void DogamUIContainer::ClickSuJibTab() { older::window<SuJibContainer>().Open(); }

const _TextData_ItemInfo_New* DogamUIContainer::chosen() const {
  const auto* const entry = Go_InfoCon->activeSelf() ? book().dic_ItemDogam.find(Go_InfoCon->entry()) : nullptr;
  return entry ? items().find(entry->iItemIndex) : nullptr;
}
void DogamUIContainer::ClickAcquireInfo() {
  constexpr int inPlaces = 1;
  const auto* const item = chosen();
  if (!item) return;
  if (item->iItem_GetType & inPlaces)
    return older::window<ItemMakeAcquireInfo>().Open(item->iItem_Index, "아이템 획득처");
  const std::string ways = items().GetItem_GetType(item->iItem_Index);
  if (!ways.empty()) tell(ways + " 에서 획득가능 합니다.");
}
void DogamUIContainer::ClickSetInfo() {
  const auto& sets = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New;
  const auto* const item = chosen();
  const auto* const set = item ? sets.find(item->iItem_SetInfoID) : nullptr;
  if (!set) return;
  withSet_ = withSet_ == Go_InfoCon->entry() ? 0 : Go_InfoCon->entry();
  if (withSet_ == 0) return Go_InfoCon->refresh();
  std::string text = set->strSetItem_Name;
  for (const auto& [step, stat] : set->dicSetItem_Stats)
    if (stat.Key != 0 && stat.Value != 0)
      text +=
          fmt::format("\n[{}]{} {}", step + 1, tr("UI.SETINFO.SET.EFFECT"), items().GetStatData(stat.Key, stat.Value));
  setOrHide(Go_InfoCon->Text_Expain, text);
}
std::string DogamUIContainer::ItemExplain(int item, int up) {
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  const auto* const row = items.find(item);
  if (!row) return {};
  const bool gives = row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  return row->GetExplain() + (gives ? "\n[효과] : " + items.GetItem_BaseEffectExplain(item, up, 0, 0) : "");
}
