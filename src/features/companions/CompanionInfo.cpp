#include "features/companions/CompanionInfo.h"

#include "core/Player.h"
#include "data/PlayerEnums.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/ui/Taps.h"
#include "features/companions/UICon_Companions.h"
#include "features/draws/CardStats.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
constexpr std::array<int, CompanionInfo::grades> gradeOfTab{everyGrade, 6, 5, 4, 3, 2, 1, specialGrade};

bool canUse(int jobs) { return jobs == -1 || (jobs & player::jobBit()) != 0; }

using StatFuntion::Stats;
Stats statsOf(const OrderedMap<int, int>* values) {
  Stats all;
  if (values)
    for (const auto& [stat, value] : *values) all.add(stat, {stat, value});
  return all;
}
}  // namespace

void ListItem_Companion::ClickListItem() { above<CompanionInfo>(*this).pick(int(DataKey)); }

const CompanionKind& CompanionInfo::kind() const { return above<UICon_Companions>(*this).kind; }

void CompanionInfo::onBuilt() {
  _InfinitScroll->fSpacing = 8;
  _InfinitScroll.fill([this](ListItem_Companion& row, int i) { fill(row, listed_[size_t(i)]); });
  const char* const ways[] = {"전체", "근접", "원거리", "도술"};
  for (size_t i = 0; i < filters; ++i) _FilterBox[i]._Text = ways[i];
}
void CompanionInfo::Open(Shows what) {
  shows_ = what;
  filter_ = 0;
  const bool specialToo = what == Pieces || (what == Book && kind().bookHasEvent());
  for (size_t i = 0; i < filters; ++i) _FilterBox[i].SetCheck(i == 0, specialToo && kind().filterRings);
  object().show();
  InfoCon.shown(what == Pieces);
  ListCon.shown(what != Book);
  SubTab[grades - 1].shown(specialToo);
  chosen_ = 0;
  ClickSubTab(0);
}

void CompanionInfo::ClickFilter(int attack) {
  if (attack == filter_) return;
  filter_ = attack;
  for (size_t i = 0; i < filters; ++i) _FilterBox[i].SetCheck(int(i) == attack, true);
  ClickSubTab(tabs_.picked());
}

void CompanionInfo::ClickSubTab(int tab) {
  const int before = tabs_.picked();
  if (!tabs_.pick(tab)) return;
  auto& screen = above<UICon_Companions>(*this);
  if (shows_ == Scraps) screen.scraps()->grade = gradeOfTab[size_t(tab)];
  if (shows_ == Copies) {
    screen.synthesis().grade = std::max(gradeOfTab[size_t(tab)], 0);
    if (tab != before) screen.synthesis().reset();
  }
  showMarks();
  if (shows_ == Book) {
    const int grade = gradeOfTab[size_t(tab)];
    const bool all = grade == specialGrade && kind().type == GachaType::SUHO;  // beasts' book has none of its own there
    return screen.Book->SetList(all ? everyGrade : grade);
  }
  listed_ = pieces();
  _InfinitScroll.count(listed_.size());
  showNone();
  if (offersCopies()) return _InfinitScroll.choose({});
  if (!listed_.empty()) pick(holds(listed_, kind().inUse()) ? kind().inUse() : listed_[0]);
}

std::vector<int> CompanionInfo::pieces() const {
  const CompanionKind& its = kind();
  const CardKind& cards = its.cards();
  const int wanted = gradeOfTab[size_t(tabs_.picked())];
  std::vector<int> all = cards.all();
  std::erase_if(all, [&](int piece) {
    if (piece == ownBody && its.type == GachaType::TRANSFORM) return true;  // has its own place
    if (wanted != everyGrade && its.grade(piece) != wanted) return true;
    if (shows_ == Copies) return spare(piece) < 1 || cards.grade(piece) == 0;
    if (shows_ == Scraps) return cards.held(piece) < 2;
    const int attack = its.traits(piece).attack;
    return filter_ != 0 && attack != filter_ && !(its.filterTakesAll && attack == 0);
  });
  const auto place = [&](int piece) {  // the one in use (not among copies), then what he has, the latest first
    return std::tuple{!offersCopies() && piece != its.inUse(), cards.held(piece) == 0, -piece};
  };
  std::sort(all.begin(), all.end(), [&](int a, int b) { return place(a) < place(b); });
  const bool withOwnBody = its.type == GachaType::TRANSFORM && !offersCopies() && cards.card(ownBody) &&
                           (wanted == everyGrade || wanted == 1);
  if (withOwnBody)
    all.insert(std::find_if(all.begin(), all.end(), [&](int piece) { return cards.held(piece) == 0; }), ownBody);
  return all;
}

void CompanionInfo::fill(ListItem_Companion& row, int piece) {
  const CompanionKind& its = kind();
  const int held = its.cards().held(piece);
  const int spare = offersCopies() ? this->spare(piece) : held - 1;
  const int worn = its.worn() != 0 ? its.worn() : its.type == GachaType::TRANSFORM ? its.inUse() : 0;
  row.DataKey = piece;
  row.Icon->show(its.cards(), piece);
  row.Text_Cnt = spare > 0 || offersCopies() ? std::to_string(spare) : "";
  row.Filter.shown(offersCopies() ? spare < 1 : held == 0 && piece != ownBody);
  row.Image_Selected.shown(!offersCopies() && piece == its.inUse());
  row.Image_AppearanceSelected.shown(!offersCopies() && piece == worn);
  const auto fresh = its.fresh().get(its.cards().grade(piece));
  const bool isNew = !offersCopies() && held > 0 && holds(fresh, piece);
  row._obj_Badge.shown(isNew);
  if (isNew) addOnce(seen[its.cards().grade(piece)], piece);
}

void CompanionInfo::showNone() { _Obj_None_ListItem.shown(listed_.empty() && (offersCopies() || kind().tellsOfNone)); }
int CompanionInfo::spare(int piece) const {
  auto& screen = above<UICon_Companions>(*this);
  return shows_ == Scraps ? screen.scraps()->spare(piece) : screen.synthesis().spare(piece);
}

void CompanionInfo::showMarks() {
  std::array<bool, grades> marks{};
  if (shows_ == Pieces)
    for (const auto& [grade, some] : kind().fresh())
      for (size_t tab = 0; tab < grades; ++tab)
        marks[tab] |= !some.empty() && (tab == 0 || gradeOfTab[tab] == (grade == 0 ? specialGrade : grade));
  for (size_t tab = 0; tab < grades; ++tab) _obj_Badge_SubTab[tab].shown(marks[tab]);
}

void CompanionInfo::draw() {
  if (tabs_.picked() < 0) return;
  if (shows_ == Book) return above<UICon_Companions>(*this).Book->draw();
  const auto now = pieces();
  if (now != listed_) {
    listed_ = now;
    _InfinitScroll.keep(listed_.size());
    showNone();
  }
  _InfinitScroll.refresh();
  showMarks();
  if (!offersCopies() && chosen_ != 0) showChosen();
}

// --- the chosen one
void CompanionInfo::pick(int piece) {
  auto& screen = above<UICon_Companions>(*this);
  if (shows_ == Scraps) return screen.scraps()->AddList(piece);
  if (shows_ == Copies) return void(screen.synthesis().add(piece));
  if (std::exchange(chosen_, piece) != piece) readFromTop(_ScrollStat);
  _InfinitScroll.choose(piece);
  showChosen();
  screen.Appearance->select(piece);
}

void CompanionInfo::showChosen() {
  const CompanionKind& its = kind();
  const auto card = its.cards().card(chosen_);
  if (!card) return;
  Text_Name = card->name;
  Text_Name.textColor(TextDataHolder::GetTextData_ItemInfo().GetColorWithRank(card->grade));
  setOrHide(Text_TargetJob, its.type == GachaType::TRANSFORM ? jobs(chosen_) : "");
  const bool engraves = its.type == GachaType::TRANSFORM && chosen_ != ownBody;
  const std::string engraved = engraves ? engravingText(chosen_) : "";
  Text_Effect =
      effects(chosen_) + (engraved.empty() ? "" : "\n" + UIManager::RichTextColor("#FFE872", engraved + " (각인)"));
  Button_Engrave.shown(its.type == GachaType::TRANSFORM && Control_Transform_Engrave::isOn());
  const bool held = chosen_ != ownBody && its.cards().held(chosen_) > 0;
  usable(Button_Engrave, held);
  usable(Button_Sinsung, held);
  const std::string blessed = chosen_ == ownBody ? "" : blessings(chosen_);
  _SinsungEffCon.shown(!blessed.empty());
  setOrHide(_Text_SinsungEff, blessed);
  const bool used = chosen_ == its.inUse();
  const bool missing = its.lacks && its.cards().held(chosen_) == 0;
  Text_BtnUse = used ? its.sendAway : missing ? tr(its.lacks) : its.call;
  usable(Button_Use, held && (used || canUse(its.traits(chosen_).jobs)));
}

std::string CompanionInfo::jobs(int piece) const {
  const int mask = kind().traits(piece).jobs;
  if (mask == -1) return tr("UI.EightSton.Entire") + tr("UI.TRANSFORM.JOB");
  std::string names;
  for (int job = int(JOB_TYPE::SWORDMAN); job < int(JOB_TYPE::COUNT); ++job)
    if (mask >> (job - 1) & 1)
      names += (names.empty() ? "" : ", ") + tr("SYSTEM.BASIC.JOB." + std::string(nameOf(JOB_TYPE(job))));
  return names.empty() ? "" : names + tr("UI.TRANSFORM.JOB");
}

std::string CompanionInfo::effects(int piece) const {
  const CompanionKind& its = kind();
  if (piece == ownBody) return tr("UI.TRANSFORM.JOB_INMISIBLE_EFF");
  const Stats after = statsOf(its.cards().card(piece)), before = statsOf(its.cards().card(its.inUse()));
  if (piece == its.inUse() && !its.comparesInUse) return statLines(after);
  const std::string text = comparedStats(its.inUse() != 0 ? &before : nullptr, after);
  return text.empty() ? its.none : text;
}
std::string CompanionInfo::blessings(int piece) const {
  const CompanionKind& its = kind();
  if (its.cards().held(piece) == 0) return "";
  const Stats after = statsOf(its.blessing(piece)), before = statsOf(its.blessing(its.inUse()));
  if (after.empty() && before.empty()) return "";
  return comparedStats(its.inUse() != 0 ? &before : nullptr, after);
}

void CompanionInfo::ClickUse() {
  const CompanionKind& its = kind();
  if (chosen_ == 0) return;
  its.use(chosen_, chosen_ == its.inUse());
  above<UICon_Companions>(*this).Close();
}
void CompanionInfo::ClickSinsung() {
  if (chosen_ != 0 && chosen_ != ownBody) UIManager::ConfirmWin_Sinsung(kind().number, chosen_);
}
void CompanionInfo::OpenEngrave() {
  auto* const screen = shown<UICon_Transform>();
  if (!screen) return;
  screen->Engrave->Open_TransformIndex(chosen_);
  Taps::asks(screen->Engrave->object());  // the next tap would engrave
}
