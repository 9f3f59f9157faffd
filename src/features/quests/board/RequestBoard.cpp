#include "features/quests/board/RequestBoard.h"

#include "core/Player.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/quests/Requests.h"
#include "features/quests/board/RegionQuestCon.h"
#include "features/quests/board/UICon_Request.h"
#include "features/quests/book/UICon_Quest.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/QuestionWindow.h"
#include "ui/dialogs/Questions.h"

namespace {
using Row = _TextData_Request;
using Stand = Row::enum_RequestState;
constexpr int byScroll = 3;  // of another kind: it takes nobody's place

const TextData_Request& table() { return TextDataHolder::GetTextData_Request(); }
const RequestData* record(int request) { return GameMain::dic_RegistRequestData.find(request); }
Stand stateOf(const RequestData& request) { return table().GetQuestState(request); }

struct Price {
  enum_CostType type;
  int amount = -1;  // there is none
};
Price nextRefresh() {
  Price price;
  price.type = table().GetRefleshCostType(GameMain::request_RefleshRemain, price.amount);
  return price;
}
}  // namespace

void eachBoard(const std::function<void(RequestBoard&)>& tell) {
  if (auto* board = shown<UICon_Request>()) tell(*board);
  if (auto* book = shown<UICon_Quest>(); book && book->_RequestCon->activeSelf()) tell(*book->_RequestCon);
}

void ListItem_Request::ClickListItem() { above<RequestBoard>(*this).choose(int(DataKey)); }

void RequestBoard::onBuilt() {
  _infinitScroll.fill([this](ListItem_Request& row, int i) { drawRow(row, listed_[size_t(i)]); });
  follow(*this, GameMain::purseChanged, [this] {
    drawState();
    drawDetail();  // the way to the prey costs something too
  });
}

void RequestBoard::ClickMainTabForRequest(int region) {
  const bool on = quests::requestsAreOn();
  region_ = region;
  awaited_ = on ? region : noRegion;
  chosen_ = 0;
  Update_UI();
  _infinitScroll->SetLine(0);
  if (on) NetworkProcess::RequestProcessf(REQUEST_MSG_REQUESTLIST, region, true);
}
void RequestBoard::OnChange_QuestList(int i32Local) {
  if (i32Local == awaited_) awaited_ = noRegion;
  Update_UI();
}
void RequestBoard::choose(int request) {
  chosen_ = request;
  _infinitScroll.refresh();
  drawDetail();
}

void RequestBoard::Update_UI() {
  if (!GetTab_OnOff(true).get(region_)) region_ = 0;
  listed_.clear();
  for (const auto& [index, request] : GameMain::dic_RegistRequestData)
    if (request._i32Local == region_ && quests::requestRow(index)) listed_.push_back(index);
  const auto score = [](int index) {
    const RequestData& one = *record(index);
    return table().Get_SortScore(index, one._bClear, one._bProgress, one._bReward);
  };
  std::sort(listed_.begin(), listed_.end(), [&](int a, int b) { return score(a) > score(b); });
  if (!holds(listed_, chosen_)) chosen_ = listed_.empty() ? 0 : listed_[0];
  drawTabs();
  drawState();
  const bool waits = awaited_ != noRegion;
  _Obj_OnLoadingObj.shown(waits);
  List_Obj_NoneNeedObj.shown(!waits && listed_.empty());
  Detail.shown(!listed_.empty());
  _infinitScroll.keep(listed_.size());
  choose(chosen_);
}

// --- the rules

OrderedMap<int, bool> RequestBoard::GetTab_OnOff(bool bCheck_CurDataRequest) const {
  const auto& used = TextDataHolder::GetTextData_Define().Dic_bUsedMap;
  OrderedMap<int, bool> open;
  for (const auto& [region, lowest] : table().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll)
    if (used.get(region)) open.add(region, rank() >= lowest);
  if (bCheck_CurDataRequest)
    for (const auto& [index, request] : GameMain::dic_RegistRequestData)
      if (quests::requestRow(index) && used.get(request._i32Local)) open.set(request._i32Local, true);
  return open;
}
int RequestBoard::taken() const {
  int running = 0;
  for (const auto& [index, request] : GameMain::dic_RegistRequestData) {
    const Row* row = quests::requestRow(index);
    running += request._bProgress && stillRuns(request) && row && row->_i32Type != byScroll;
  }
  return running + GameMain::request_ClearCount;
}
bool RequestBoard::isFull() const { return taken() >= quests::Max_Data(); }

bool RequestBoard::CheckReflesh(int price, enum_CostType type) const {
  const auto refuse = [](std::string_view why) { return toast(tr(why)), false; };
  if (quests::refreshesLeft() == 0 || price < 0) return refuse("UI.REQUEST.Refresh.ERROR.MSG.1");
  if (UIManager::GetValueOfPriceType(type) < price) return refuse("SYSTEM.ERROR.NeedMoney");
  if (!GetTab_OnOff(false).get(region_)) return refuse("UI.REQUEST.Refresh.ERROR.MSG.2");
  int running = 0;
  for (const auto& [index, request] : GameMain::dic_RegistRequestData) {
    const Row* row = quests::requestRow(index);
    running += request._i32Local == region_ && request._bProgress && (!row || row->_i32Grade != 0);
  }
  return running < quests::Max_Data() || refuse("UI.REQUEST.Refresh.ERROR.MSG.3");
}

// --- what is shown

void RequestBoard::drawTabs() {
  const auto open = GetTab_OnOff(true);
  tabs_.pick(region_);
  for (int region = 0; region < mostRegions; ++region) {
    const auto i = size_t(region);
    _TextArr_MainTap[i].shown(open.get(region));
    _TextArr_MainTap[i] = table().GetLocalName(region);
    if (region != region_) UIManager::SetTextColor(otherTabs(), _TextArr_MainTap[i]);
    _ObjArr_MainTap_Badge[i].shown(std::any_of(
        GameMain::dic_RegistRequestData.begin(), GameMain::dic_RegistRequestData.end(), [&](const auto& request) {
          return request.second._i32Local == region && stateOf(request.second) == Stand::NeedReward;
        }));
  }
}

void RequestBoard::drawRow(ListItem_Request& row, int request) {
  constexpr Color rare{0.098f, 0.098f, 1}, good{0.3921f, 1, 0}, common{0, 0, 0};
  const Row& its = *quests::requestRow(request);
  const RequestData* mine = record(request);
  const Stand state = mine ? stateOf(*mine) : Stand::Ready;
  const Color level = its._i32Grade == 3 ? rare : its._i32Grade == 2 ? good : common;
  row.DataKey = request;
  row._Text_Title = its._StrTitle;
  row._Text_Locate = its.GetLocate();
  row._Image_Level.color(level);
  row._Image_Level_Background.color(level.withAlpha(0.0784f));
  row._Badge.shown(state == Stand::NeedReward);
  row._Text_State = state == Stand::Ready ? ""
                                          : tr(fmt::format("UI.REQUEST.PROGRESS.{}", state == Stand::End       ? 1
                                                                                     : state == Stand::Process ? 2
                                                                                                               : 3));
  row._Image_Selected.shown(request == chosen_);
  for (Widget* text : {&row._Text_Title, &row._Text_State})
    UIManager::SetTextColor(request == chosen_ ? enum_TextColor::White : enum_TextColor::Gray, *text);
}

void RequestBoard::drawDetail() {
  const Row* row = quests::requestRow(chosen_);
  if (!row) return;
  const RequestData* mine = record(chosen_);
  _Text_ReQuest_Goal =
      fmt::format("{}( {} / {} )", goalOf(*row), mine ? std::max(mine->_i32ProcessValue, 0) : 0, row->_i32TargetValue);
  _Text_ReQuest_Explain = row->GetSingleExplain();
  const int gains[] = {row->i32Reward_Coin, row->i32Reward_Exp};
  for (size_t i = 0; i < 2; ++i) showValue(_Obj_Reward[i], _Text_Reward[i], gains[i] > 0 ? grouped(gains[i]) : "");
  _Image_Reward0.sprite(UIManager::GetSprite_Goods(enum_CostType::Coin).name);
  const JOB_TYPE job = player::job();
  const int item = row->_Dic_Job_RewardItem.get(job);
  ItemIcon_Reward0.shown(TextDataHolder::GetTextData_ItemInfo().find(item));
  if (ItemIcon_Reward0.shown())
    ui::showItem(ItemIcon_Reward0.object(),
                 {item, row->_Dic_Job_RewardItemBoundType.get(job), row->i32Reward_ItemCount, {}});

  const Stand state = mine ? stateOf(*mine) : Stand::End;
  const bool there = state == Stand::Process && !quests::Check_RequestWarp(chosen_, false);
  const int word = state == Stand::End ? 1 : state == Stand::NeedReward ? 3 : state == Stand::Ready ? 5 : there ? 2 : 4;
  Taps::relabel(_Text_Confirm, tr(fmt::format("UI.REQUEST.PROGRESS.{}", word)));
  _Obj_Confirm.shown(mine && (state != Stand::Ready || !isFull()));
  usable(_Obj_Confirm, state != Stand::End);
  _Obj_Confirm.dimmed(state == Stand::End || there);  // a tap says why he can't be brought there
  _Obj_Cancle.shown(state == Stand::Process || state == Stand::NeedReward);
}

void RequestBoard::drawState() {
  Text_Currunt_RequestState = fmt::format("{}{} / {}", tr("UI.REQUEST.STATE"), taken(), quests::Max_Data());
  const int left = quests::refreshesLeft();
  Text_Currunt_RemainRefleshCount =
      fmt::format("{}{}/{}", tr("UI.REQUEST.REMAIN.Refresh"), left, quests::Max_Reflesh());
  const Price price = nextRefresh();
  const bool can = left > 0 && price.amount > 0;
  _Image_Reflash_Cost.sprite(UIManager::GetSprite_Goods(can ? price.type : enum_CostType::Silver).name);
  showPrice(_Text_Reflash_Cost, price.amount, can ? UIManager::GetValueOfPriceType(price.type) : price.amount);
  if (!can) _Text_Reflash_Cost = "-";
  _Button_Reflash.dimmed(!can);
}

// --- what the player does

void RequestBoard::ClickConfirm() {
  const RequestData* mine = record(chosen_);
  if (!mine || stateOf(*mine) == Stand::End) return;
  if (mine->_bProgress && mine->_bClear) return NetworkProcess::RequestProcessf(REQUEST_MSG_REWARD, chosen_, true);
  if (mine->_bProgress) return quests::ClickRequestWarp(chosen_);
  if (isFull()) return toast(tr("UI.REQUEST.Refresh.ERROR.MSG.4"));
  NetworkProcess::RequestProcessf(REQUEST_MSG_ACCEPT, chosen_, true);
}
void RequestBoard::ClickCancle() {
  if (!record(chosen_)) return;
  ask(*this, {.text = tr("UI.REQUEST.Refresh.GIVE.UP"), .title = tr("UI.REQUEST.PROGRESS.6")}, [request = chosen_] {
    if (record(request)) NetworkProcess::RequestProcessf(REQUEST_MSG_DECLINE, request, true);
  });
}
void RequestBoard::ClickReflesh() {
  const Price price = nextRefresh();
  if (!CheckReflesh(price.amount, price.type)) return;
  const auto go = Asker(*this).hears([region = region_](bool yes) {
    if (yes) NetworkProcess::RequestProcessf(REQUEST_MSG_REFLESH, region, true);
  });
  UIManager::ConfirmWin_Cost(
      tr("UI.REQUEST.Refresh.Cost"), price.amount, tr("SYSTEM.BASIC.GET") + UIManager::GetName_Goods(price.type),
      UIManager::GetValueOfPriceType(price.type), go, tr("SYSTEM.BASIC.REFRESH"), price.type, price.type);
}
