#include "features/alchemy/UICon_Alchemy.h"

#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/ui/LongPress.h"
#include "features/alchemy/Alchemy.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "ui/services/SmallServices.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_Alchemy, UICon_Alchemy, Full, UIMiddle, 0)

namespace {
using Type = enum_AlchemyListType;
constexpr int allGrades = 7;
constexpr const char *neverWarn = "SetRegisterSkip", *neverAsk = "ConfirmAlchemy";

const auto& worths() { return TextDataHolder::GetTextData_Alchemy().m_dicTextData_AlchemyDraw; }
const SmallMap<int, int>& needed() {  // materials by their grade, whatever else they are worth
  static const SmallMap<int, int> none;
  const auto* first = worths().find(1);
  return first ? first->dic_EssentialRank : none;
}
int gradeOf(const ItemLiveData_New& item) {
  const auto* row = items().find(item.index);
  return row ? row->iItem_ItemRank : 0;
}

// The detail stands beside what it explains.
State<bool> pressedInList = fresh;
}  // namespace

void ui::showChosenAlchemyItem() {
  const auto* detail = shown<UICon_Item_Detail>();
  if (!detail || !pressedInList) return;
  SceneObject& panel = detail->main().object();
  constexpr float fromRight = -1040;
  panel.setOffsets({fromRight, panel.offsetMin().y}, {fromRight + panel.width(), panel.offsetMax().y});
}

// --- what lies on the table

void ListItem_AlchemyList::onBuilt() {
  LongPress& press = object().need<LongPress>();
  press.growing = [this](float part) { _Image_Time.fill(part); };
  press.done = [this] { ShowItemDetail(); };
}
void ListItem_AlchemyList::SetItem(const ItemLiveData_New* item) {
  _ImageContents.shown(enum_Type != Type::ListItem);
  _ItemIcon->SetItemIcon(item);
  _ItemIcon->setActive(item != nullptr);
}
void ListItem_AlchemyList::SetExpectationItem(int index) {
  _ItemIcon->SetItemIcon(index, false, 0);
  _ItemIcon->setActive(index != 0);
}
void ListItem_AlchemyList::ClickListItem() { above<UICon_Alchemy>(*this).tap(*this); }
void ListItem_AlchemyList::ShowItemDetail() {
  constexpr auto look = enum_UICon_Item_DetailOpenType::BaseInfo;
  pressedInList = enum_Type == Type::ListItem;
  if (_ItemIcon->LiveData) return UIManager::UIOpen_AlchemyDetailItem_liveData(*_ItemIcon->LiveData, look);
  if (_ItemIcon->index != 0) UIManager::UIOpen_AlchemyDetailItem_Index(_ItemIcon->index, false, look);
}

void ListItem_AlchemyEssential::show(int grade, int needed, int there) {
  setActive(needed > 0);
  Text_Essential = tr("UI.ALCHEMY.ESSENTIAL",
                      {{"<ITEM_RANK>", items().GetRankText(grade)}, {"<ITEM_COUNT>", std::to_string(needed)}});
  const bool met = there >= needed;
  const Color color = met ? colors::white : Color{0.5f, 0.5f, 0.5f, 1};
  Text_Essential.textColor(color);
  _Image_Box.color(color);
  Image_Check.shown(met);
}

// --- opening and closing

void UICon_Alchemy::onBuilt() {
  Button_Guides.onClick([this] { OpenGuide("guides", 20); });
  _Confirm_ExplanationInfo->_Str_Explan = "Alchemy";
  for (const auto& row : ListItem_AlchemyMatter) row->enum_Type = Type::Matter;
  for (const auto& row : ListItem_AlchemyExpectation) row->enum_Type = Type::Expectation;
  _InfinitScroll->fSpacing = 10;
  _InfinitScroll.fill([this](ListItem_AlchemyList& row, int i) {
    row.SetItem(GameMain::inventoryItems_New.find(List_ViewItem[size_t(i)]));
  });
}
void UICon_Alchemy::OpenBy(uint64_t, int, bool) { NetworkMain::SendAlchemyItem(AlchemyRequest::Open, 0, {}); }

namespace {
State<std::vector<uint64_t>> keptForLater = fresh;  // what lay in the jar when the player went shopping
}
void UICon_Alchemy::Open(const std::vector<int>& expected) {
  Open();
  size_t place = 0;
  for (const auto& [at, item] : GameMain::Dic_AlchemyInven)
    if (place < places) Array_MatterItem[place++] = item;
  bMatterConfirmed = GetMatterItemCheck();
  if (bMatterConfirmed) List_Expectation = expected;
  for (const uint64_t unique : std::exchange(keptForLater, {}))
    if (!bMatterConfirmed) SetMatterItem(unique);
  draw();
}
void UICon_Alchemy::SettingUI() {
  expectationCo.stop();
  performing_.stop();
  _Confirm_ExplanationInfo->hide();
  Array_MatterItem = {};
  List_Expectation.clear();
  bMatterConfirmed = false;
  _Image_Lock.hide();
  ExpectationLockContainer.hide();
  ClickTabButton(allGrades);
}
void UICon_Alchemy::ClickAlchemyCashShopOpen() {
  keptForLater.clear();
  for (const uint64_t unique : uniques())
    if (unique != 0) keptForLater.push_back(unique);
  UIManager::UIOpen(enum_UICon::UICon_CashShop);
  Close();
}
void UICon_Alchemy::OnItemsChanged() {
  const bool asked = PlayerControl::UILockSet.contains(UILock::Alchemy);  // the server may take them before it answers
  for (auto& item : Array_MatterItem)
    if (item && !bMatterConfirmed && !asked && !GameMain::inventoryItems_New.contains(item->unique)) item.reset();
  listCandidates();
  draw();
}

// --- materials

bool UICon_Alchemy::isCandidate(const ItemLiveData_New& item) const {
  using enum ItemEquipPos_New;
  static const std::set<int> never{int(ITEM_POS_CASH_BRACELET), int(ITEM_POS_CASH_RING), int(ITEM_POS_BELT),
                                   int(ITEM_POS_NORIGAE)};
  const auto* row = items().find(item.index);
  if (!row || row->iItem_EquipType != int(enum_Item_EquipType::Equip)) return false;
  const int* points = row->dicItem_Point.find(item.reinforcement);
  const int place = row->iItem_EquipLoc;
  return (!points || *points > 0) && place >= 0 && place <= int(ITEM_POS_PALTOSHI) && !never.count(place) &&
         item.itemLock == ItemLock::UnLock && !item.boundType && item.delTimeStemp == 0 &&
         !GameMain::IsEquiped(item.unique, true);
}
void UICon_Alchemy::ClickTabButton(int grade) {
  if (!Tabs(_Text_SubTab, Image_Active).pick(allGrades - grade)) return;
  iRank = grade;
  listCandidates();
  _InfinitScroll->ResetLine();
  draw();
}
void UICon_Alchemy::listCandidates() {  // the best first, those of a kind together
  const auto taken = uniques();
  List_ViewItem.clear();
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (isCandidate(item) && (iRank == allGrades || iRank == gradeOf(item)) && !holds(taken, unique))
      List_ViewItem.push_back(unique);
  const auto order = [](uint64_t unique) {
    const auto* row = GameMain::owned(unique).row;
    return std::pair(-row->iItem_ItemRank, row->iItem_DetailType);
  };
  std::stable_sort(List_ViewItem.begin(), List_ViewItem.end(),
                   [&](uint64_t a, uint64_t b) { return order(a) < order(b); });
  _InfinitScroll.keep(List_ViewItem.size());
  _Obj_ListNone.shown(List_ViewItem.empty());
}

bool UICon_Alchemy::GetMatterItemCheck() const {
  return std::all_of(Array_MatterItem.begin(), Array_MatterItem.end(), [](const auto& item) { return bool(item); });
}
std::array<uint64_t, UICon_Alchemy::places> UICon_Alchemy::uniques() const {
  std::array<uint64_t, places> all{};
  for (size_t i = 0; i < places; ++i) all[i] = Array_MatterItem[i] ? Array_MatterItem[i]->unique : 0;
  return all;
}
int UICon_Alchemy::inJar(int grade) const {
  return int(std::count_if(Array_MatterItem.begin(), Array_MatterItem.end(),
                           [=](const auto& item) { return item && gradeOf(*item) == grade; }));
}
const UICon_Alchemy::Row* UICon_Alchemy::GetAlchemyPoint() const {
  int points = 0;
  for (const auto& item : Array_MatterItem)
    if (const auto* row = item ? items().find(item->index) : nullptr)
      points += row->dicItem_Point.get(item->reinforcement);
  const int bound = Array_MatterItem.back() && Array_MatterItem.back()->boundType;
  for (const auto& [index, row] : worths())
    if (row.iBelonging == bound && row.iPointMin <= points && points <= row.iPointMax) return &row;
  return nullptr;
}
int UICon_Alchemy::missingGrade(int grade) const {
  int free = -1, lowest = 0;
  for (const auto& item : Array_MatterItem) free += !item;
  for (const auto& [its, count] : needed()) {
    const int lacking = std::max(0, count - inJar(its) - (its == grade));
    free -= lacking;
    if (lacking > 0 && (lowest == 0 || its < lowest)) lowest = its;
  }
  return free < 0 ? lowest : 0;
}

void UICon_Alchemy::tap(ListItem_AlchemyList& row) {
  if (_Image_Lock.shown()) return;
  const uint64_t unique = row._ItemIcon->unique();
  if (unique == 0) return;
  if (row.enum_Type == Type::ListItem) offer(unique);
  if (row.enum_Type == Type::Matter && !bMatterConfirmed) RemoveMatterItem(unique);
}
void UICon_Alchemy::offer(uint64_t unique) {
  if (GetMatterItemCheck()) return toast(tr("UI.ALCHEMY.COUNT.ERROR"));
  const GameMain::Owned held = GameMain::owned(unique);
  if (!held) return;
  constexpr int ordinary = 3;
  const int level = held.item->reinforcement;
  if ((held.row->iItem_ItemRank <= ordinary && level < 1) || UIManager::GetConfirmCheck(neverWarn))
    return void(SetMatterItem(unique));
  const auto answer = [this, unique](bool yes, bool neverAgain) {
    if (!yes) return;
    SetMatterItem(unique);
    UIManager::SetConfirmCheck(neverWarn, neverAgain);
  };
  UIManager::ConfirmWin_Check(
      Asker(*this).hears(answer), tr("UI.Confirm.Cost.Notice"),
      tr("UI.ALCHEMY.ITEMSEIECT.ALARM", {{"<ITEM_RANK>", items().GetItemHexColorCodes(held.row->iItem_ItemRank)},
                                         {"<ITEM_UP>", level < 1 ? "" : fmt::format("+{}", level)},
                                         {"<ITEM_NAME>", held.row->GetName(held.item->boundType)}}),
      tr("UI.ALCHEMY.MATTER.SKIP"), tr("UI.ConFirm.Check"), false);
}
bool UICon_Alchemy::SetMatterItem(uint64_t unique) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  const auto taken = uniques();
  const auto free = std::find(Array_MatterItem.begin(), Array_MatterItem.end(), std::nullopt);
  if (!item || !isCandidate(*item) || bMatterConfirmed || free == Array_MatterItem.end() || holds(taken, unique))
    return false;
  if (const int missing = missingGrade(gradeOf(*item))) {
    tell(tr("UI.ALCHEMY.ESSENTIAL.ERROR", {{"<ITEM_RANK>", items().GetRankText(missing)}}));
    return false;
  }
  *free = *item;
  constexpr int putIn = 3;
  GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn,
                                          ListItem_AlchemyMatter[size_t(free - Array_MatterItem.begin())].object());
  GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  listCandidates();
  draw();
  return true;
}
void UICon_Alchemy::RemoveMatterItem(uint64_t unique) {
  for (auto& item : Array_MatterItem)
    if (item && item->unique == unique) item.reset();
  listCandidates();
  draw();
}

void UICon_Alchemy::draw() {
  for (size_t i = 0; i < places; ++i) {
    ListItem_AlchemyMatter[i].SetItem(Array_MatterItem[i] ? &*Array_MatterItem[i] : nullptr);
    if (!expectationCo.running())
      ListItem_AlchemyExpectation[i].SetExpectationItem(i < List_Expectation.size() ? List_Expectation[i] : 0);
  }
  for (size_t i = 0; i < EssentialCon.size(); ++i) {
    const int grade = int(i) + 1;
    EssentialCon[i].show(grade, needed().get(grade), inJar(grade));
  }
  const int essences = GameMain::GetItemInvenCnt(ItemDetailType::AlchemyDraw);
  for (const auto& [index, row] : items().m_dicTextData_ItemInfo_New)
    if (row.iItem_DetailType == int(ItemDetailType::AlchemyDraw)) {
      ResetItemIcon->SetItemIcon(index, false, 0);
      break;
    }
  Text_Confirm = tr("UI.ALCHEMY.RELOAD_FIRST",
                    {{"<ITEM_COUNT>", essences > 0 ? std::to_string(essences) : "<color=#ff0000>0</color>"}});
  const bool full = GetMatterItemCheck();
  const bool known =
      std::any_of(List_Expectation.begin(), List_Expectation.end(), [](int result) { return result != 0; });
  Button_Confirm.shown(!bMatterConfirmed);
  usable(Button_Confirm, full);
  Button_Reset.shown(bMatterConfirmed);
  usable(Button_Alchemy, bMatterConfirmed && known && !expectationCo.running());
  if (performing_.running()) return;
  const auto last =
      std::find_if(Array_MatterItem.rbegin(), Array_MatterItem.rend(), [](const auto& one) { return bool(one); });
  if (known)
    _JarSkeletonCon->opens();
  else if (last != Array_MatterItem.rend())
    _JarSkeletonCon->chews(size_t(Array_MatterItem.rend() - last));
  else
    _JarSkeletonCon->rests();
}

// --- what may come of them

void UICon_Alchemy::ClickReLoad() {
  if (bMatterConfirmed) {
    const Row* worth = GetAlchemyPoint();
    const auto answer = [this](bool yes) {
      if (yes) NetworkMain::SendAlchemyItem(AlchemyRequest::DrawAnew, 0, uniques());
    };
    return UIManager::ConfirmWin_Cost(tr("UI.CONFIRM.COST.COIN"), worth ? worth->iResetCost : 0,
                                      tr("UI.CONFIRM.MY.COIN"), GameMain::money, Asker(*this).hears(answer), "알림",
                                      enum_CostType::Coin, enum_CostType::Coin);
  }
  uint64_t essence = 0;
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (const auto* row = items().find(item.index);
        essence == 0 && row && row->iItem_DetailType == int(ItemDetailType::AlchemyDraw))
      essence = unique;
  if (essence == 0) return toast(tr("UI.ALCHEMY.OPEN.ERROR.COFIRM"));
  ask(*this, tr("UI.ALCHEMY.SAVE.MATTER.ITEM"), [this, essence] {
    if (GetMatterItemCheck()) NetworkMain::SendAlchemyItem(AlchemyRequest::FirstDraw, essence, uniques());
  });
}
void UICon_Alchemy::SetExpectationItem(const std::vector<int>& expected) {
  bMatterConfirmed = true;
  List_Expectation = expected;
  expectationCo.stop();
  expectationCo = start(ExpectationCo(expected));
  draw();
}
Routine UICon_Alchemy::ExpectationCo(std::vector<int> expected) {
  ExpectationLockContainer.show();
  for (const auto& row : ListItem_AlchemyExpectation) row->SetExpectationItem(0);
  for (size_t i = 0; i < std::min(expected.size(), places); ++i) {
    if (expected[i] == 0) continue;
    ListItem_AlchemyList& row = ListItem_AlchemyExpectation[i];
    row.SetExpectationItem(expected[i]);
    constexpr int appears = 3;
    GameMain::OutPoolEffect_UI_ItemIcon_Set(appears, row.object());
    GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
    co_await seconds(0.1);
  }
  ExpectationLockContainer.hide();
  callLater("expected", 0, [this] { draw(); });
}
void UICon_Alchemy::ClickProbability() {
  const Row* worth = GetAlchemyPoint();
  UIManager::ConfirmWin_AlchemyProb(worth ? worth->iIndex : 1);
}

// --- the work

void UICon_Alchemy::ClickAlchemyStart() {
  if (performing_.running()) return;
  const auto begin = [this] { performing_ = start(perform()); };
  if (UIManager::GetConfirmCheck(neverAsk)) return begin();
  const auto answer = [begin](bool yes, bool neverAgain) {
    if (!yes) return;
    UIManager::SetConfirmCheck(neverAsk, neverAgain);
    begin();
  };
  UIManager::ConfirmWin_Check(Asker(*this).hears(answer), tr("UI.Confirm.Cost.Notice"), tr("UI.ALCHEMY.CONFIRM.START"),
                              tr("UI.ALCHEMY.CONFIRM.SKIP"), tr("UI.ConFirm.Check"), false);
}
Routine UICon_Alchemy::perform() {
  _Image_Lock.show();
  if (UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  GameMain::SoundEffect("Sound_UI_Alchemy_Start", false, true);
  _JarSkeletonCon->works();
  const auto worked = [this] { return _JarSkeletonCon->hasWorked(); };
  co_await until(worked);
  NetworkMain::SendAlchemyItem(AlchemyRequest::Perform, 0, uniques());
  const auto answered = [] { return !PlayerControl::UILockSet.contains(UILock::Alchemy); };
  co_await until(answered);
  _Image_Lock.hide();  // refused or lost: the jar keeps what it has
  callLater("not performed", 0, [this] { draw(); });
}
