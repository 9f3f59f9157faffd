#include "features/books/older/SuJibContainer.h"

#include "core/AddedEffects.h"
#include "core/Collections.h"
#include "core/Items.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/InputState.h"
#include "engine/ui/Taps.h"
#include "features/books/Books.h"
#include "features/books/older/DogamUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Collections.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/items/Reward.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
enum Tab { OfWeapons, OfArmour, OfJewellery, OfTablets, OfBooks, OfThings, OfEvents };
constexpr const char* tabNames[] = {"무기", "방어구", "장신구", "마패", "비급서", "수집", "이벤트"};
constexpr int lastOfThings = 6;  // the inner tab that is theirs alone; those behind it are the events'

const auto& collections() { return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo; }
const _TextData_SuJibInfo_Item* placeOf(int index) {
  return TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.find(index);
}

// What the player can give: of the things that a place takes the first that he has.
struct Gift {
  size_t kind = 0;
  uint64_t unique = 0;  // 0: he has none
};
Gift giftFor(const _TextData_SuJibInfo_Item& place, int wanted = 0) {  // 0: any of them
  for (size_t i = 0; i < place.List_iSuJibItem_ItemIndex.size(); ++i) {
    const int index = place.List_iSuJibItem_ItemIndex[i], needed = place.List_iSuJibItem_Var.at(i);
    const auto* const row = items().find(index);
    if (!row || (wanted != 0 && wanted != index)) continue;
    const bool equips = row->iItem_EquipType == int(enum_Item_EquipType::Equip);
    if (!equips && GameMain::GetItemInvenCnt(index, false) < needed) continue;
    for (const auto& [unique, held] : GameMain::inventoryItems_New)
      if (held.index == index && UICon_MiniInven::booksTake(held) && (!equips || held.reinforcement == needed))
        return {i, unique};
  }
  return {};
}

int lastInnerTab() {
  const int count = TextDataHolder::GetTextData_Define().number("SujipEventTapCount");
  return std::clamp(count, lastOfThings, SuJibContainer::innerTabs - 1);
}
bool unfolds(int tab, int inner) {
  switch (tab) {
    case OfBooks: return inner <= 5;
    case OfThings: return inner <= 3 || inner == lastOfThings;
    case OfEvents: return inner > lastOfThings && inner <= lastInnerTab();
    default: return inner <= 3;
  }
}

// What it takes says where it stands, but for those of events.
Tab tabOf(const _TextData_SuJibInfo& collection) {
  constexpr int ofEvents = 7;
  const auto* const place = collection.List_SuJibItem.empty() ? nullptr : placeOf(collection.List_SuJibItem[0]);
  const auto* const item = place ? items().find(place->List_iSuJibItem_ItemIndex.at(0)) : nullptr;
  if (collection.iSuJib_Class == ofEvents) return OfEvents;
  if (!item) return OfThings;
  if (item->iItem_DetailType == int(ItemDetailType::Skill_Book)) return OfBooks;
  const int kind = older::bookKind(item->iItem_Index);
  return kind == older::bookKinds ? OfThings : Tab(kind);
}
std::string given(const _TextData_SuJibInfo& collection) {
  constexpr int stats = 4;
  std::vector<std::string> all;
  for (const auto& [what, value] : collection.dicSuJib_Reward)
    if (what != 0)
      all.push_back(collection.iSujib_RewardType == stats ? older::collectionText(what, value)
                                                          : ui::rewardText(Reward::item(what, value)));
  return fmt::format("{}", fmt::join(all, ", "));
}
std::string givenByAll() {  // in the same words
  std::string lines;
  for (const auto& [stat, sum] : itemCollectionStats()) lines += older::collectionText(stat, sum) + "\n";
  return lines;
}

const net::After onPlace(+[](const SP_SuJibRegist& reply) {
  auto* const book = older::shown<DogamUIContainer>();
  if (book && book->SuJibContainer->activeSelf() && reply.iResult == 0) book->SuJibContainer->SuJibRegistResult();
});
}  // namespace

// --- its rows

void SuJibItemCon::show(int place, bool chosen) {
  const auto* const row = placeOf(place);
  setActive(row && !row->List_iSuJibItem_ItemIndex.empty() && items().find(row->List_iSuJibItem_ItemIndex[0]));
  if (!activeSelf()) return;
  iSuJibID = place;
  ItemIcon->SetItemIcon(row->List_iSuJibItem_ItemIndex[0], row->List_iSuJibItem_Var.at(0), true);
  Image_InActive.shown(!books::isFilled(place));
  Image_Badge_SuJib.shown(!books::isFilled(place) && books::canRegister(place));
  Image_Selected.shown(chosen);
}
void SuJibItemCon::ClickItem() {
  above<SuJibContainer>(*this).SuJibItemClick(iSuJibID);
  Taps::comesUp(object());  // who taps twice by habit doesn't leave it again
}

void ListItem_SuJib::show(int index, int chosenPlace) {
  const _TextData_SuJibInfo& collection = collections().at(index);
  const int grade = tabOf(collection) == OfEvents ? 1 : collection.iSuJib_Class;  // those of events have none
  Text_Name = items().GetItemHexColorCodes(grade) + collection.strSuJib_Name + "</color>";
  Text_Eff = given(collection);
  Image_Complete.shown(books::isComplete(index));
  for (size_t i = 0; i < SuJibItemCon.size(); ++i) {
    const int place = i < collection.List_SuJibItem.size() ? collection.List_SuJibItem[i] : 0;
    SuJibItemCon[i].show(place, place == chosenPlace);
  }
}

// --- the list

void SuJibContainer::onBuilt() {
  SuJibDetailCon->regist = [this](int item) {
    const auto* const place = placeOf(iClickSID);
    const Gift gift = place ? giftFor(*place, item) : Gift{};
    if (gift.unique != 0) NetworkMain::SuJibRegist(0, iClickSID, gift.unique);
  };
  for (int i = 0; i < innerTabs; ++i)
    InnerSuJibTab[size_t(i)] = i > lastOfThings
                                   ? TextDataHolder::GetTextData_Define().text("SujipEventTapName") + std::to_string(i)
                                   : items().GetRankText(i + 1);
  ListItem_SuJib.fill([this](::ListItem_SuJib& row, int i) { row.show(listed_[size_t(i)], iClickSID); });
}
void SuJibContainer::onFrame() {
  for (const Touch& touch : InputState::touches())
    if (touch.phase == InputPhase::Ended && !std::exchange(justUnfolded_, false)) CloseInnerTab();
}
void SuJibContainer::CloseInnerTab() {
  InnerTabContainer.hide();
  justUnfolded_ = false;
}
void SuJibContainer::SuJibOpen() {
  object().show();
  ClickTab(0);
  ClickInnerTab(0);
}
void SuJibContainer::ClickTab(int tab) {
  iCurTab = tab;
  for (int i = 0; i < tabs; ++i) Image_TabActive[size_t(i)].shown(i == tab);
  bool any = false;
  for (int i = 0; i < innerTabs; ++i) {
    InnerSuJibTab[size_t(i)].shown(unfolds(tab, i));
    any |= unfolds(tab, i);
  }
  if (!any) return ClickInnerTab(-1);  // its only part
  InnerTabContainer.show();
  justUnfolded_ = true;
}
void SuJibContainer::ClickInnerTab(int tab) {
  iCurInnerTab = tab;
  for (size_t i = 0; i < tabs; ++i) Text_Tab[i] = tabNames[i];
  if (tab >= 0 && tab <= lastInnerTab())
    Text_Tab[size_t(iCurTab)] =
        fmt::format("{}<size=22>({})</size>", tabNames[iCurTab], InnerSuJibTab[size_t(tab)].text());
  CloseInnerTab();
  SetSuJibList(true);
}
// Its grade says in which inner tab it stands; where there is none for that, in the last one before.
bool SuJibContainer::lists(const _TextData_SuJibInfo& collection) const {
  if (tabOf(collection) != iCurTab) return false;
  if (iCurTab == OfEvents) return true;
  int inner = std::max(collection.iSuJib_Class - 1, 0);
  while (!unfolds(iCurTab, inner)) --inner;
  return inner == iCurInnerTab;
}
void SuJibContainer::SetSuJibList(bool bListInit) {
  listed_.clear();
  for (const auto& [index, collection] : collections())
    if (lists(collection)) listed_.push_back(index);
  if (bListInit) SuJibItemClick(0);
  bListInit ? ListItem_SuJib.count(listed_.size()) : ListItem_SuJib.keep(listed_.size());
  Obj_NoneList.shown(listed_.empty());
  iClickSID == 0 ? SetSuJibEff() : SetSuJibDetail();
}
void SuJibContainer::SetSuJibEff() {
  const size_t all = collections().size(), complete = GameMain::listSuJibAttain.size();
  const float part = all ? float(complete) / float(all) : 0;
  Text_SuJibEff = givenByAll();
  Obj_NoneEffect.shown(Text_SuJibEff.text().empty());
  Image_AchiveBar.fill(part);
  Text_Achive = fmt::format("{} / {} ({:.2f}%)", complete, all, part * 100);
}

// --- a place

void SuJibContainer::SuJibItemClick(int place) {
  iClickSID = iClickSID == place ? 0 : place;  // another tap leaves it
  SuJibEffectCon.shown(iClickSID == 0);
  SuJibDetailCon->setActive(iClickSID != 0);
  iClickSID == 0 ? SetSuJibEff() : SetSuJibDetail();
  ListItem_SuJib.refresh();
}
void SuJibContainer::SetSuJibDetail() {
  const _TextData_SuJibInfo_Item& place = *placeOf(iClickSID);
  const bool can = books::canRegister(iClickSID) && !books::isFilled(iClickSID);
  const size_t kind = can ? giftFor(place).kind : 0;
  SuJibDetailCon->show(place.List_iSuJibItem_ItemIndex.at(kind), place.List_iSuJibItem_Var.at(kind), "", can);
}
void SuJibContainer::SuJibRegistResult() {
  const auto* const place = placeOf(iClickSID);
  const auto* const collection = place ? collections().find(place->iSuJibItem_SID) : nullptr;
  if (collection && !books::isComplete(collection->iSuJib_Index))
    tell("수집아이템을 등록했습니다.");  // else he hears what it gives
  SetSuJibList(false);
}
