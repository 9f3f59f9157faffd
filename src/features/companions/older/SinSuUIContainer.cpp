#include "features/companions/older/SinSuUIContainer.h"

#include "core/Items.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/companions/Companions.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/framework/InnerWindows.h"

namespace {
std::vector<int> newBeasts() {
  std::vector<int> all;
  for (const auto& [its, some] : BadgeManager_New::Dic_SuhoRank_SuhoIndex)
    all.insert(all.end(), some.begin(), some.end());
  return all;
}
}  // namespace

void ListItem_SinSu::ClickListItem() { above<SinSuUIContainer>(*this).ListItemClick(int(DataKey)); }

void SinSuUIContainer::onBuilt() {
  ListItem_SinSu.fill([this](::ListItem_SinSu& row, int i) { SetSinSuListItem(row, listed_[size_t(i)]); });
  follow(*this, companions::changed, [this] { draw(); });
}

void SinSuUIContainer::Open(int sid) {
  Open();
  if (!activeSelf()) return;  // power is being saved
  visited_ = {};
  _ClickMainTab(SinSu, sid);
}
void SinSuUIContainer::leave() {
  Close();
  if (visited_[SinSu]) BadgeManager_New::Update_Suho_BadgeOff(newBeasts());
  if (visited_[Collection]) older::list_Badge_SinSuCollectionID.clear();
}

// --- tabs

void SinSuUIContainer::_ClickMainTab(SinSuMainTab tab, int sid) {
  const auto beast = older::beasts().card(sid);
  if (sid != 0 && !beast) return Close();
  if (!mainTabs_.pick(tab)) return;
  visited_[size_t(tab)] = true;
  hideAll(m_SinSuConfirmation);
  constexpr int all = int(SinSuClass::All);
  _ClickInnerTab(SinSuClass(beast ? std::min(beast->grade, all) : all), sid);
  OnBadges();
}
void SinSuUIContainer::_ClickInnerTab(SinSuClass tab, int sid) {
  if (!innerTabs_.pick(int(tab))) return;
  const SinSuMainTab now = CurMainTab();
  hideAll(QuickRegistCon, OwnSinSuSuJibCon, SinSungContainer, SinSuCombineCon, SinSuSuJibContainer);
  InnerTabs.shown(now != Confirmation);
  SinSuListCon.shown(now == SinSu || now == Combine);
  SinSuInfoCon.shown(now == SinSu);
  listed_.clear();  // the list begins at its top
  ListItem_SinSu.count(0);
  if (now == SinSu) SetSinSuList(sid);
  if (now == Combine) SinSuCombineCon->CombineOpen();
  if (now == Collection) SinSuSuJibContainer->Open(tab);
  if (now == Confirmation) m_SinSuConfirmation->ConfirmationTab();
}
void SinSuUIContainer::OnBadges() {
  const auto& book = TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo;
  const std::vector<int> beasts = newBeasts(), &entries = older::list_Badge_SinSuCollectionID;
  std::set<int> classes;
  if (CurMainTab() == SinSu)
    for (const int beast : beasts) classes.insert(older::beasts().grade(beast));
  if (CurMainTab() == Collection)
    for (const int entry : entries) classes.insert(book.get(entry).iSinSuCollection_Class);
  Image_Badge_SinSuTab.shown(!beasts.empty());
  Image_Badge_CollectionTab.shown(!entries.empty());
  Image_Badge_ConfirmationTab.shown(BadgeManager_New::_bisHasSuhoRedraw && !visited_[Confirmation]);
  for (int i = 0; i < classTabs; ++i) Image_Badge_SinSu_GradeTab[size_t(i)].shown(classes.count(i));
}
void SinSuUIContainer::WaitsToBeKept() {
  visited_[Confirmation] = false;
  older::beasts().redrawWaits(true);
  OnBadges();
}
void SinSuUIContainer::draw() {
  if (SinSuCombineCon->object().activeSelf()) return SinSuCombineCon->HoldingsChanged();
  if (SinSuSuJibContainer->object().activeSelf()) return SinSuSuJibContainer->draw();
  if (CurMainTab() == SinSu) SetSinSuList(iClickedSinSuID);
}

// --- the list: what he has comes first, the latest on top

void SinSuUIContainer::SetSinSuList(int sid) {
  const SinSuClass tab = CurSinSuClass();
  const bool combines = CurMainTab() == Combine;
  std::vector<int> held, others;
  for (const int beast : older::beasts().all()) {
    if (tab != SinSuClass::All && older::beasts().grade(beast) != int(tab)) continue;
    if (older::beasts().held(beast) == 0)
      others.push_back(beast);
    else if (!combines || copiesToShow(beast) > 0)
      held.insert(held.begin(), beast);
  }
  if (!combines) held.insert(held.end(), others.begin(), others.end());
  listed_ = std::move(held);
  ListItem_SinSu.keep(listed_.size());
  ListItem_SinSu.refresh();
  Obj_NoneSinSu.shown(listed_.empty());
  if (combines) return ListItem_SinSu.choose({});
  SetDetailInfo(holds(listed_, sid) ? sid : listed_.empty() ? 0 : listed_[0]);
}
int SinSuUIContainer::copiesToShow(int beast) const {
  if (CurMainTab() != Combine) return older::spareCopies(beast);
  return ::SinSuCombineCon::spare(beast) - SinSuCombineCon->dicCombineMaterials.get(beast).iCnt;
}
void SinSuUIContainer::SetSinSuListItem(::ListItem_SinSu& row, int beast) const {
  const int copies = copiesToShow(beast);
  row.DataKey = beast;
  row.SinSuIcon->SetIcon(beast);
  row.Text_Cnt = copies > 0 ? std::to_string(copies) : "";
  row.Image_InActive.shown(older::beasts().held(beast) == 0);
  row.Image_Badge.shown(CurMainTab() == SinSu && holds(newBeasts(), beast));
}
void SinSuUIContainer::ListItemClick(int beast) {
  CurMainTab() == Combine ? SinSuCombineCon->AddCombineList(beast) : SetDetailInfo(beast);
}

// --- the chosen one

void SinSuUIContainer::SetDetailInfo(int beast) {
  const auto card = older::beasts().card(beast);
  if (std::exchange(iClickedSinSuID, card ? beast : 0) != beast) readFromTop(EffectScroll);
  SinSuInfoCon.shown(card.has_value());
  ListItem_SinSu.choose(card ? std::optional<int64_t>(beast) : std::nullopt);
  if (!card) return;
  for (Widget* button : {&Button_Type1_SinSung_Buyeo, &Button_Type1_QuickRegist, &Button_Type1_Summon})
    usable(*button, older::beasts().held(beast) > 0);
  SinSuIcon->SetIcon(beast);
  Text_SinSuName = colored(*card);
  Text_SinSuEff = older::effectLines(*card);
  Text_SinSeongEff = older::statLines(GameMain::dicSinSu_HoldData.get(beast).dic_SinSungStat);
  OnItemsChanged();
}
void SinSuUIContainer::OnItemsChanged() {
  Text_SinSuBuJeogCnt = grouped(GameMain::GetInvenItemCount(SinSuSummonBujeog));
  if (SinSungContainer->activeSelf()) SinSungContainer->ItemUpdate();
}
bool SinSuUIContainer::hasCharm() {
  if (GameMain::GetItemUnique(SinSuSummonBujeog) != 0) return true;
  toast(tr("SYSTEM.SINSU_SUMMON_ITEM_ERROR"));
  return false;
}
void SinSuUIContainer::ClickSummon() {
  if (!hasCharm()) return;
  NetworkMain::SinSu_Summon(companions::calls, iClickedSinSuID);
  Taps::comesUp(Button_Type1_Summon.object());  // a second tap would cost another charm
}
void SinSuUIContainer::ClickOwnSuJib() { OwnSinSuSuJibCon->Open(iClickedSinSuID); }
void SinSuUIContainer::SinSungBuyeoOpen(uint64_t itemUnique) { SinSungContainer->Open(iClickedSinSuID, itemUnique); }
