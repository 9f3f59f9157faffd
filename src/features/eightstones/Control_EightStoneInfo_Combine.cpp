#include "features/eightstones/Control_EightStoneInfo_Combine.h"

#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "engine/base/Lists.h"
#include "features/eightstones/UICon_EightStone.h"

namespace {
constexpr int everyGrade = 0;
int gradeOfTab(int tab) { return tab == 0 ? everyGrade : 6 - tab; }
}  // namespace

void Control_EightStoneInfo_Combine::onBuilt() {
  ListItem_EightStone->fSpacing = 12;
  ListItem_EightStone.fill([this](::ListItem_EightStone& row, int i) { fill(row, listed_[size_t(i)]); });
}
void Control_EightStoneInfo_Combine::onDisabled() { LockOff(); }  // what ran has ended

void Control_EightStoneInfo_Combine::Open(bool combines) {
  combines_ = combines;
  show();
  AllOption.shown(!combines);
  InfoCon.hide();
  _ClickSubTab(0);
}

void Control_EightStoneInfo_Combine::_ClickSubTab(int tab) {
  const int before = tabs_.picked();
  if (working() || !tabs_.pick(tab)) return;
  if (combines_) {
    auto& synthesis = *above<UICon_EightStone>(*this).SynthesisCon;
    synthesis.grade = gradeOfTab(tab);
    if (tab != before) synthesis.reset();
  }
  listed_ = stones();
  ListItem_EightStone.count(listed_.size());
  OnClickClose();
  draw();
}
void Control_EightStoneInfo_Combine::OnClickBlack() {
  if (!working()) above<UICon_EightStone>(*this).look(eightstones::Black);
}
void Control_EightStoneInfo_Combine::OnClickWhite() {
  if (!working()) above<UICon_EightStone>(*this).look(eightstones::White);
}

std::vector<int> Control_EightStoneInfo_Combine::stones() const {
  const int grade = gradeOfTab(tabs_.picked()), page = above<UICon_EightStone>(*this).page;
  std::vector<int> all = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.keys();
  std::erase_if(all, [&](int stone) {
    const auto* its = eightstones::row(stone);
    if (its->iES_Type != page || (grade != everyGrade && its->iES_Grade != grade)) return true;
    return combines_ && above<UICon_EightStone>(*this).SynthesisCon->spare(stone) < 1;
  });
  std::sort(all.begin(), all.end());
  if (combines_) std::reverse(all.begin(), all.end());
  return all;
}

void Control_EightStoneInfo_Combine::fill(::ListItem_EightStone& row, int stone) {
  const auto* its = eightstones::row(stone);
  const int held = eightstones::held(stone);
  const int spare = combines_ ? above<UICon_EightStone>(*this).SynthesisCon->spare(stone) : held - 1;
  const bool worn = !combines_ && eightstones::isWorn(stone);
  row.DataKey = stone;
  row.Icon->SetIcon(stone);
  row.Text_Name = its->strES_Name;
  const float light = its->iES_Grade == 1 ? 0.2f : 0.5f;  // white would outshine the rare ones
  row.Image_NameBG.color(items().GetColorWithRank(its->iES_Grade).withAlpha(light));
  row.Text_Name.textColor(items().GetColorWithRank(its->iES_Grade));
  row.Text_Cnt = spare > 0 || combines_ ? std::to_string(spare) : "";
  row.iEquip.shown(worn);
  row.Filter.shown(!combines_ && held < 1 && !worn);
  const auto fresh = BadgeManager_New::Dic_EightStorn_Index.get(its->iES_Grade);
  const bool isNew = !combines_ && held > 0 && holds(fresh, stone);
  row._obj_Badge_Parent_ListItem_EightStone.shown(isNew);
  if (isNew) addOnce(seen[its->iES_Grade], stone);
}

void Control_EightStoneInfo_Combine::showMarks() {
  _obj_Badge_Black_Badge.shown(BadgeManager_New::BlackEightStone_On);
  _obj_Badge_White_Badge.shown(BadgeManager_New::WhiteEightStone_On);
  const auto& fresh = BadgeManager_New::Dic_EightStorn_Index;
  for (size_t tab = 0; tab < grades; ++tab)
    _obj_Badge_SubTab[tab].shown(!combines_ && (tab == 0 ? !fresh.empty() : fresh.contains(gradeOfTab(int(tab)))));
}

void Control_EightStoneInfo_Combine::draw() {
  const int page = above<UICon_EightStone>(*this).page;
  for (int i = 0; i < 2; ++i) {
    Image_Page[size_t(i)].shown(i == page);
    UIManager::SetTextColor(i == page ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_Page[size_t(i)]);
  }
  if (const auto now = stones(); now != listed_) {
    listed_ = now;
    ListItem_EightStone.keep(listed_.size());
  }
  ListItem_EightStone.refresh();
  _Obj_NoneList.shown(combines_ && listed_.empty());
  Button_DequipAll.dimmed(eightstones::on(page).empty());
  showMarks();
  if (chosen_ != 0) showChosen();
}

// --- the chosen one

void Control_EightStoneInfo_Combine::ClickListItem(int stone) {
  if (working()) return;
  auto& screen = above<UICon_EightStone>(*this);
  const auto* its = eightstones::row(stone);
  if (combines_) {
    if (its && its->iES_Grade == eightstones::rarest)
      return toast(tr("SYSTEM.GRADE.CANT.USE", {{"<GRADE>", items().GetRankText(eightstones::rarest)}}));
    screen.SynthesisCon->add(stone);
    return;
  }
  if (!its) return OnClickClose();
  if (stone == chosen_) return ClickEightStone();
  chosen_ = stone;
  ListItem_EightStone.choose(stone);
  AllOption.hide();
  InfoCon.show();
  showChosen();
  readFromTop(InfoCon);  // the list stays where he has tapped
  screen.Page->Set_SetEffectText(stone);
  readFromTop(*screen.Page);
}
void Control_EightStoneInfo_Combine::OnClickClose() {
  chosen_ = 0;
  ListItem_EightStone.choose({});
  InfoCon.hide();
  AllOption.shown(!combines_);
  if (!combines_) above<UICon_EightStone>(*this).Page->Set_SetEffectText(0);
}

void Control_EightStoneInfo_Combine::showChosen() {
  const auto* its = eightstones::row(chosen_);
  Image_EightStoneBig.sprite(its->strES_Icon);
  for (size_t i = 0; i < Effect_GradeBg.size(); ++i) Effect_GradeBg[i].shown(int(i) + 2 == its->iES_Grade);
  Text_EightStoneName = its->strES_Name;
  Text_EightStoneName.textColor(items().GetColorWithRank(its->iES_Grade));

  const auto& table = TextDataHolder::GetTextData_EightStoneInfo();
  const int worn = eightstones::wornAt(its->iES_EquipLoc);
  const auto lines = worn == chosen_
                         ? StatFuntion::MakeStr_Item_Info_Single(0, table.GetStatInfo(chosen_))
                         : StatFuntion::MakeStr_Item_Info_Compare(table.GetStatInfo(worn), table.GetStatInfo(chosen_));
  for (size_t i = 0; i < Text_EightStoneEffs.size(); ++i)
    setOrHide(Text_EightStoneEffs[i], i < lines.size() ? lines[i] : "");
  FindSetItem(its->iES_SetNum, its->iES_Type);

  const bool owned = eightstones::held(chosen_) > 0 || worn == chosen_;
  Text_BtnEquiment = tr(!owned            ? "UI.INVEN.ItemEquipError.1"
                        : worn == chosen_ ? "UI.INVEN.ItemUnEquip.2"
                                          : "UI.INVEN.ItemEquip");
  usable(Button_Equiment, owned);
}

void Control_EightStoneInfo_Combine::FindSetItem(int iSetIndex, int iType) {
  const auto* set = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.find(iSetIndex);
  EightStone_Sets.shown(set);
  Text_SetHeading.shown(set);
  Text_EightStoneSetEff.shown(set);
  for (Widget& line : Text_EightStoneDetailEff) line.hide();
  if (!set) return;
  size_t members = 0;
  for (size_t i = 0; i < Text_SetNum.size(); ++i) {
    const int worn = eightstones::wornAt(iType * eightstones::placesOfAPage + int(i));
    const auto& all = set->List_SetItem;
    const bool belongs = worn != 0 && holds(all, worn);
    members += belongs;
    UIManager::SetTextColor(belongs ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_SetNum[i]);
  }
  Text_EightStoneSetEff = fmt::format("{}( {}/{})", set->strSetItem_Name, members, Text_SetNum.size());
  static constexpr std::pair<const char*, size_t> steps[] = {
      {"UI.EightStone.3Set", 3}, {"UI.EightStone.5Set", 5}, {"UI.EightStone.8Set", 8}};
  size_t line = 0;
  for (const auto& [slot, stat] : set->dicSetItem_Stats) {
    if (slot == 0 || line >= std::size(steps)) continue;
    Text_EightStoneDetailEff[line].show();
    Text_EightStoneDetailEff[line] =
        tr(steps[line].first) + items().GetItem_Stat(stat.Key, std::to_string(stat.Value), true, true, false);
    UIManager::SetTextColor(members >= steps[line].second ? enum_TextColor::Yellow : enum_TextColor::Gray,
                            Text_EightStoneDetailEff[line]);
    ++line;
  }
}

void Control_EightStoneInfo_Combine::ClickEightStone() {
  if (eightstones::isWorn(chosen_)) return eightstones::takeOff(chosen_);
  if (eightstones::held(chosen_) > 0) eightstones::wear(chosen_);
}

// --- all by themselves

void Control_EightStoneInfo_Combine::AutoEquiment() {
  if (working()) return;
  LockOn(tr("UI.EightStone.AutoEquip"));
  start(emptyPage(true));
}
void Control_EightStoneInfo_Combine::AutoRelease() {
  if (working()) return;
  LockOn(tr("UI.EightStone.AutoUnEquip"));
  start(emptyPage(false));
}
std::vector<int> Control_EightStoneInfo_Combine::best() const {
  std::map<int, int> byPlace;
  for (const int stone : listed_) {
    if (eightstones::held(stone) < 1) continue;
    const auto* its = eightstones::row(stone);
    int& chosen = byPlace[its->iES_EquipLoc];
    const auto* other = eightstones::row(chosen);
    if (!other || other->iES_Grade < its->iES_Grade) chosen = stone;
  }
  std::vector<int> stones;
  for (const auto& [place, stone] : byPlace) stones.push_back(stone);
  return stones;
}
Routine Control_EightStoneInfo_Combine::emptyPage(bool refills) {
  const std::vector<int> there = eightstones::on(above<UICon_EightStone>(*this).page);
  co_await oneByOne(there, false);
  if (refills) {
    const std::vector<int> wanted = best();
    co_await oneByOne(wanted, true);
  }
  co_await seconds(0.5);
  LockOff();
  draw();
}
Routine Control_EightStoneInfo_Combine::oneByOne(std::vector<int> stones, bool wears) {
  auto answered = [] { return !eightstones::waits() || !NetworkMain::canSend(); };
  for (const int stone : stones) {
    co_await until(answered);
    if (!NetworkMain::canSend()) co_return;  // the line has closed: he may leave the window
    wears ? eightstones::wear(stone) : eightstones::takeOff(stone);
    co_await until(answered);
    co_await seconds(0.25);
  }
}
void Control_EightStoneInfo_Combine::LockOn(const std::string& strNotice) {
  Panel_Lock.show();
  Text_Lock = strNotice;
}
void Control_EightStoneInfo_Combine::LockOff() { Panel_Lock.hide(); }
