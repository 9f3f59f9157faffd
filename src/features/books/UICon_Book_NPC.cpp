#include "features/books/UICon_Book_NPC.h"

#include "core/PlayData.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/base/Lists.h"
#include "ui/badges/ItemBadges.h"
#include "ui/widgets/PowerText.h"
#include "world/effects/Effects.h"

SCREEN(UICon_Book_NPC, UICon_Book_NPC, Full, UIMiddle, 0)

namespace {
using books::Monster, books::SeasonMonster;
TextData_MonsterDogamInfo& book() { return TextDataHolder::GetTextData_MonsterDogamInfo(); }
const TextData_SeasonMonsterDogam& table() { return TextDataHolder::GetTextData_SeasonMonsterDogam(); }

std::string percent(int part, int of) { return formatNumber(of ? 100.0 * part / of : 0) + "%"; }
std::string areaName(int tab) {
  constexpr const char* names[] = {"Normal", "Boss", "Dungeon", "Event"};
  constexpr int special = 99;
  return tab == special ? "Spacial" : size_t(tab) < std::size(names) ? names[tab] : std::to_string(tab);
}
}  // namespace

// --- a monster

void ListItem_MonsterCon::show(int npc, const std::string& name, bool complete, bool glows) {
  const auto* const beast = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npc);
  setActive(beast);
  if (!beast) return Log::error("NPC 문서에 없는 몬스터 인덱스가 목록에 포함되어 있습니다. 인덱스:  {}", npc);
  Image_Monster.sprite(beast->strIdle_Image);
  Text_MonsterName = books::monsterName(name);
  Obj_FrameComplete.shown(complete);
  Obj_FrameNotComplete.shown(!complete);
  _Obj_CompleteEff.shown(glows);
}
void ListItem_MonsterCon::show(const Monster& entry) {
  DataKey = entry.iMonster_BookIndex;
  cancelCalls("SetCompleteOff");
  show(entry.iMonster_npcIndex, entry.strMonster_Name, entry.bReceive, books::isFull(entry) && !entry.bReceive);
  _Obj_Season.hide();
  _Obj_Grade.hide();
  Obj_Filter.shown(!books::isFull(entry));
  Obj_MonsterBadge.shown(BadgeManager_New::monsterWaits(entry));
}
void ListItem_MonsterCon::show(const SeasonMonster& first, bool runs) {
  constexpr double glow = 2;
  constexpr int master = 4;  // shown by the frame alone
  const int group = first.iGroupIndex, grade = runs ? books::reached(group)._ui16Step : 0;
  const bool complete = grade + 1 == table().GetMaxGrade(first.iSeasonNum, group);
  const int key = group + 1;  // 0 is none
  if (std::exchange(DataKey, key) != key) cancelCalls("SetCompleteOff");
  if (runs && holds(books::_rankupGroups, group)) {
    removeAll(books::_rankupGroups, {group});
    cancelCalls("SetCompleteOff");
    callLater("SetCompleteOff", glow, [this] { _Obj_CompleteEff.hide(); });
  }
  show(first.iNpcIndex, first.strMonsterName, complete, callPending("SetCompleteOff"));
  _Obj_Season.show();
  _Obj_Grade.shown(grade != 0 && grade != master);
  _Text_Grade = grade;
  Obj_Filter.shown(!complete);
  Obj_MonsterBadge.shown(runs && holds(books::_badgeGroups, group));
}
void ListItem_MonsterCon::ClickMonster() { above<UICon_Book_NPC>(*this).pick(int(DataKey)); }

// --- the screen

void UICon_Book_NPC::onBuilt() {
  Button_Guides.onClick([this] { OpenGuide("guides", 1); });
  InfinitScroll.fill([this](ListItem_MonsterCon& row, int i) {
    season() ? row.show(*hunted_[size_t(i)], season() == GameMain::_curSeason.seasonNum)
             : row.show(*entries_[size_t(i)]);
  });
  showPower(*this, Text_Power, ContentsPower::MonsterBook);
}
void UICon_Book_NPC::fill() {
  for (Widget& tab : Text_MainTab) tab.hide();
  firstSeason_ = 0;
  for (const auto& [tab, groups] : book().m_dicTextData_MonsterDogamTabInfo) {
    if (tab < 0 || size_t(tab) >= mainTabs) continue;
    firstSeason_ = std::max(firstSeason_, tab + 1);
    Text_MainTab[size_t(tab)].show();
    Text_MainTab[size_t(tab)] = tr("UI.MonsterDogamList.MainTab." + std::to_string(tab));
  }
  const float room =
      InfinitScroll->object().width() - InfinitScroll->fSpacing;  // as many side by side as there is room
  InfinitScroll->ColumnCnt = std::max(3, int(room / (ListItem_MonsterCon::size.x + InfinitScroll->fSpacing)));
  seasons_.clear();
  for (const SeasonInfo& one : table().m_List_seasonInfo) seasons_.push_back(one.seasonNum);
  std::sort(seasons_.begin(), seasons_.end());
  if (firstSeason_ + seasons_.size() > mainTabs) Log::error("충분한 MainTab이 없습니다!");
  for (size_t i = 0; i < seasons_.size() && firstSeason_ + i < mainTabs; ++i) {
    Text_MainTab[firstSeason_ + i].show();
    Text_MainTab[firstSeason_ + i] = tr("UI.MonsterDogamList.Season") + std::to_string(seasons_[i]);
  }
  const std::vector<int> tabs = book().m_dicTextData_MonsterDogamTabInfo.keys();
  ClickMainTab(tabs.empty() ? firstSeason_ : *std::min_element(tabs.begin(), tabs.end()));
}

int UICon_Book_NPC::season() const {
  const int place = main_.picked() - firstSeason_;
  return place >= 0 && size_t(place) < seasons_.size() ? seasons_[size_t(place)] : 0;
}

void UICon_Book_NPC::ClickMainTab(int tab) {
  if (!main_.pick(tab)) return;
  groups_.clear();
  if (!season())
    groups_ = book().m_dicTextData_MonsterDogamTabInfo.get(tab);
  else
    for (const auto& [index, row] : table().m_dicTextData_SeasonMonsterDogam)
      if (row.iSeasonNum == season()) addOnce(groups_, row.iSubTab);
  if (groups_.size() > subTabs) {
    Log::error("서브탭 모자람");
    groups_.resize(subTabs);
  }
  ButtonClickSubTab(0);
}
void UICon_Book_NPC::ButtonClickSubTab(int place) {
  if (!sub_.pick(place)) return;
  chosen_.reset();
  list(true);
  OnBadges();
}

void UICon_Book_NPC::list(bool fromTop) {
  entries_.clear();
  hunted_.clear();
  const size_t place = size_t(sub_.picked());
  const int group = place < groups_.size() ? groups_[place] : -1;
  if (season()) {
    for (const auto& [index, row] : table().m_dicTextData_SeasonMonsterDogam)
      if (row.iSeasonNum == season() && row.iSubTab == group && row.iGrade == 1) hunted_.push_back(&row);
  } else {
    for (const Monster* entry : book().GetEachMonstersFromSubTab(group))
      if (!entry->bReceive || !Go_StatCon->hidesClaimed()) entries_.push_back(entry);
  }
  const size_t count = season() ? hunted_.size() : entries_.size();
  fromTop ? InfinitScroll.count(count) : InfinitScroll.keep(count);
  Obj_NoneList.shown(count == 0);
  pick(chosen_);
}
void UICon_Book_NPC::pick(std::optional<int> monster) {
  chosen_ = monster;
  InfinitScroll.choose(monster);
  const bool ofSeason = season() != 0;
  const size_t place = size_t(sub_.picked());
  if (ofSeason) {
    const std::optional<int> group = monster ? std::optional(*monster - 1) : std::nullopt;
    _SeasonDogam->show(season(), group);
    if (group && holds(books::_badgeGroups, *group)) {
      removeAll(books::_badgeGroups, {*group});
      OnBadges();
    }
  } else if (monster) {
    Go_InfoCon->show(*monster);
  } else if (place < groups_.size()) {
    Go_StatCon->show(groups_[place]);
  }
  if (!ofSeason) _SeasonDogam->object().hide();
  if (ofSeason || !monster) Go_InfoCon->object().hide();
  if (ofSeason || monster) Go_StatCon->object().hide();
}

void UICon_Book_NPC::refresh() {
  list(false);
  OnBadges();
}
void UICon_Book_NPC::seasonRose() {
  if (season()) ClickSubTab();
}
void UICon_Book_NPC::flash() {
  constexpr int handedIn = 6;
  if (Go_InfoCon->activeSelf())
    GameMain::OutPoolEffect_UI_ItemIcon_Set(handedIn, Go_InfoCon->CollectionItemInfo->object());
}

// --- what is new, and how far it all is

void UICon_Book_NPC::OnBadges() {
  BadgeManager_New::LoginMonsterBook_BadgeCheck(0);
  for (Widget& badge : MainTab_Badge) badge.hide();
  for (const auto& [tab, groups] : book().m_dicTextData_MonsterDogamTabInfo)
    if (size_t(tab) < mainTabs)
      MainTab_Badge[size_t(tab)].shown(std::any_of(groups.begin(), groups.end(), BadgeManager_New::monsterGroupWaits));
  for (size_t i = 0; i < seasons_.size() && firstSeason_ + i < mainTabs; ++i)
    MainTab_Badge[firstSeason_ + i].shown(seasons_[i] == GameMain::_curSeason.seasonNum &&
                                          !books::_badgeGroups.empty());
  for (size_t i = 0; i < subTabs; ++i) MainTab[i].shown(i < groups_.size());
  season() ? drawSeasonTabs() : drawTabs();
  InfinitScroll.refresh();
  if (!season() && chosen_) Go_InfoCon->show(*chosen_);
}
void UICon_Book_NPC::drawTabs() {
  for (size_t i = 0; i < groups_.size(); ++i) {
    const auto group = book().GetEachMonstersFromSubTab(groups_[i]);
    Text_Area[i] = tr(fmt::format("UI.MonsterDogamList.MainTab.SubTab.{}.{}", areaName(main_.picked()), groups_[i]));
    Text_AreaProgress[i] = percent(books::claimed(group), int(group.size()));
    SubTab_Badge[i].shown(BadgeManager_New::monsterGroupWaits(groups_[i]));
  }
}
void UICon_Book_NPC::drawSeasonTabs() {
  const bool runs = season() == GameMain::_curSeason.seasonNum;
  for (size_t i = 0; i < groups_.size(); ++i) {
    int grades = 0, done = 0;
    bool isNew = false;
    for (const auto& [index, row] : table().m_dicTextData_SeasonMonsterDogam) {
      if (row.iSeasonNum != season() || row.iSubTab != groups_[i]) continue;
      ++grades;
      done += runs && books::reached(row.iGroupIndex)._ui16Step >= row.iGrade;
      isNew |= runs && holds(books::_badgeGroups, row.iGroupIndex);
    }
    Text_Area[i] = tr(fmt::format("UI.SeasonMonsterDogamList.SubTab.{}.{}", season(), groups_[i]));
    Text_AreaProgress[i] = percent(done, grades);
    SubTab_Badge[i].shown(isNew);
  }
}
