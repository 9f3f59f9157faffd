#include "features/mapae/UICon_Mapae.h"

#include "core/PlayData.h"
#include "core/Wallet.h"
#include "data/growth/TextData_MapaeCollectionInfo.h"
#include "engine/scene/Follow.h"
#include "features/draws/Draws.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/widgets/PowerText.h"
#include "world/objects/FieldObjectManage.h"

SCREEN(UICon_Mapae, UICon_Mapae, Full, UIMiddle, 0)

void ListItem_Mapae::ClickMapaeIcon() { above<UICon_Mapae>(*this).pick(int(DataKey)); }

void UICon_Mapae::onBuilt() {
  infiniteScroll.fill([this](ListItem_Mapae& row, int i) { fill(row, listed_[size_t(i)]); });
  ScrapScroll.fill([this](ListItem_Mapae& row, int i) {
    const int tablet = scrap_[size_t(i)];
    fill(row, tablet);
    row.Image_Mapae.sprite(tablets::icon(tablet, 1));  // what the tablet has grown stays with the copy that is left
    row.Text_EnforceLevel = "";
    row.Text_Count = tablets::freeCopies(tablet) - 1;
  });
  GrowUpCon->changed = [this] { drawList(false); };
  Button_Guides.onClick([this] { OpenGuide("guides", 8); });
  follow(*this, tablets::changed, [this] { draw(); });
  showPower(*this, Text_Power, ContentsPower::Mapae);
  follow(*this, FieldObjectManage::changed, [this](const Clickable& who) {
    if (who.isMine() && AppearanceCon->activeSelf()) AppearanceCon->draw();
  });
}

void UICon_Mapae::fill() {
  Text_MapaePart = grouped(GameMain::mapaePiece);
  showTab(Info);
  OnBadges();
  NetworkMain::SendRedrawList(cardKind(GachaType::MAPAE).redraw, 0);
  GrowUpCon->askStations();
  NetworkMain::Request_Synthesis_FullStack_Count(int(RewardType::Mapae));
}
bool UICon_Mapae::equipsItself() const { return tabs_.picked() == Info && InfoCon->isAutoEquipActivating(); }
void UICon_Mapae::ClickClose() { equipsItself() ? toast("자동장착 중에는 창을 닫을 수 없습니다.") : Close(); }
void UICon_Mapae::Close() {
  if (activeSelf()) GrowUpCon->Close();
  UICon::Close();
}
void UICon_Mapae::OnBadges() { Obj_MainTabBadge[Redraw].shown(BadgeManager_New::_bisHasMapaeRedraw); }

void UICon_Mapae::ClickMainTab(int tab) {
  if (tab != tabs_.picked()) showTab(tab);
}
void UICon_Mapae::showTab(int tab) {
  if (!tabs_.pick(tab)) return;
  CloseScrap();
  InfoCon->hide();
  GrowUpCon->Close();
  CollectionCon->hide();
  AppearanceCon->hide();
  RedrawCon->hide();
  SubTabCon.shown(tab != Redraw);
  ListCon.shown(tab != Redraw && tab != Collect);
  if (tab == Redraw) return RedrawCon->Open(GachaType::MAPAE);
  if (tab == Info) InfoCon->Open();
  if (tab == GrowUp) GrowUpCon->Open();
  if (tab == Collect) CollectionCon->show();
  if (tab == Appearance) AppearanceCon->Open();
  showGrade(0);
}
void UICon_Mapae::ClickSubTab(int tab) {
  if (!equipsItself()) showGrade(tab);
}
void UICon_Mapae::showGrade(int tab) {
  if (!grades_.pick(tab)) return;
  if (tabs_.picked() == Collect) return CollectionCon->AddGradeList(tab == 0 ? 0 : grades - tab);
  if (tabs_.picked() == Info) InfoCon->Open();
  drawList(true);
}

void UICon_Mapae::UpdateUI() {
  if (tabs_.picked() == Info) ClickSubTab(grades_.picked());
}

// --- the list

std::vector<int> UICon_Mapae::offered() const {
  const int grade = grades_.picked() > 0 ? grades - grades_.picked() : 0;
  std::vector<int> all;
  if (tabs_.picked() == Appearance) {
    all = tablets::collected(grade);
    std::erase_if(all, [](int tablet) {
      return GameMain::dicMapae_CollectionData.get(tablet) < 1 || tablets::collectionRow(tablet)->bShow != 1;
    });
    return all;
  }
  // Of the two rarest grades only the second evolves, and only the list of all grades offers it.
  constexpr int rarest = 6;
  const bool evolves = tabs_.picked() == GrowUp && GrowUpCon->bIsEvolutionTab();
  for (int its = rarest; its >= 1; --its) {
    if ((grade != 0 && its != grade) || (evolves && its >= (grade == 0 ? rarest : rarest - 1))) continue;
    for (const auto& [tablet, row] : TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each) {
      if (row->iMapae_Rank != its) continue;
      const bool held = GameMain::dicMapae_HoldData.contains(tablet);
      if (tabs_.picked() == GrowUp ? GrowUpCon->offers(tablet) : !held || tablets::freeCopies(tablet) > 0)
        all.push_back(tablet);
    }
  }
  return all;
}
void UICon_Mapae::drawList(bool fromTop) {
  listed_ = offered();
  fromTop ? infiniteScroll.count(listed_.size()) : infiniteScroll.keep(listed_.size());
  infiniteScroll.refresh();
  NoneList.shown(listed_.empty());
  const bool evolves = tabs_.picked() == GrowUp && GrowUpCon->bIsEvolutionTab();
  Text_NoneList = evolves ? "진화에 쓸 다 자란 마패가 더 없습니다." : "이 등급의 마패가 없습니다.";
  const int picked = tabs_.picked() == Info     ? InfoCon->picked()
                     : tabs_.picked() == GrowUp ? GrowUpCon->picked()
                                                : AppearanceCon->picked();
  infiniteScroll.choose(picked != 0 ? std::optional<int64_t>(picked) : std::nullopt);
}
void UICon_Mapae::fill(ListItem_Mapae& row, int tablet) const {
  const MapaeData its = tablets::dataOf(tablet);
  const int tab = tabs_.picked();
  const int level = tab == Appearance ? 1 : its.iMapae_Level;
  row.DataKey = tablet;
  tablets::Picture{row._Image_RankSlot, row._Image_RankEff, row.Image_Mapae}.show(tablet, level);
  row.Image_Filter.shown(tab != Appearance && its.iMapae_Cnt == 0);
  row.Image_Equip.shown(tab == GrowUp && tablets::freeCopies(tablet) < its.iMapae_Cnt);
  row.Text_EnforceLevel = tablets::levelMark(level);
  const int count = tab == GrowUp ? its.iMapae_Cnt : tablets::freeCopies(tablet);
  row.Text_Count = tab == Appearance || count == 0 ? "" : std::to_string(count);
}
void UICon_Mapae::pick(int tablet) {
  if (equipsItself() || ConfirmScrap.shown()) return;
  if (tabs_.picked() == Info) InfoCon->pick(tablet);
  if (tabs_.picked() == GrowUp) GrowUpCon->pick(tablet);
  if (tabs_.picked() == Appearance) AppearanceCon->pick(tablet);
  drawList(false);
}
void UICon_Mapae::draw() {
  Text_MapaePart = grouped(GameMain::mapaePiece);
  if (tabs_.picked() == Info) InfoCon->draw();
  if (tabs_.picked() == GrowUp) GrowUpCon->draw();
  if (tabs_.picked() == Appearance) AppearanceCon->draw();
  if (tabs_.picked() == Collect) CollectionCon->draw();
  if (ListCon.shown() && !equipsItself()) drawList(false);
}

// --- spare copies

void UICon_Mapae::ClickScrap_Auto() {
  if (equipsItself()) return toast("자동장착 중에는 분해할 수 없습니다.");
  constexpr size_t most = 50;
  scrap_.clear();
  int64_t pieces = 0;
  for (const int tablet : listed_) {
    const int spare = tablets::freeCopies(tablet) - 1;
    if (spare < 1 || tablets::dataOf(tablet).bIsLock || scrap_.size() == most) continue;
    scrap_.push_back(tablet);
    pieces += int64_t(spare) * tablets::row(tablet)->iMapae_ScrapPart;
  }
  if (scrap_.empty()) return toast("분해할 마패가 없습니다.");
  ConfirmScrap.show();
  ScrapScroll.count(scrap_.size());
  Text_MapaeScrapPartResult = tr("UI.MAPAE.ALLSCRAP.RESULTCNT", {{"<MAPAE_COUNT>", grouped(pieces)}});
}
void UICon_Mapae::ClickScrap_Confirm() {
  CloseScrap();
  NetworkMain::ScrapAllMapae(scrap_);
}
