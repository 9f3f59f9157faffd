#include "features/draws/Draws.h"

#include "core/Items.h"
#include "data/shop/TextData_CashShop.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/draws/older/Results.h"
#include "features/inventory/UseItem.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UILock.h"
#include "world/control/PlayerControl.h"

State<DrawRun> draws::run = fresh;
State<OrderedMap<int, std::vector<STRUCT_REDRAWINFO>>> draws::redraws = fresh;
State<bool> draws::redrawUnanswered = fresh;
Listeners<> draws::changed;
State<OrderedMap<int, Array<int32_t, 3>>> NetworkProcess::_Dic_FailCount = fresh,
                                          NetworkProcess::_Dic_TradeCount = fresh;

// --- one draw after another

void draws::opens(const ItemLiveData_New& box, int count) {
  run = {.box = box.index, .stack = box.unique, .all = count, .left = count};
}
uint64_t draws::nextBox() {
  if (run.box == 0) return 0;
  return GameMain::inventoryItems_New.contains(run.stack) ? run.stack : GameMain::GetItemUnique(run.box);
}
void draws::buy(int product, int count) {
  run = {.product = product, .all = count, .left = count};
  NetworkMain::BuyCashShop(product, 1);
}
bool draws::next() {
  DrawRun now = run;
  if (now.left > 1)
    --now.left;
  else
    now.all = now.left = 1;  // the player wants one more
  if (now.product != 0) NetworkMain::BuyCashShop(now.product, 1);
  if (const uint64_t box = nextBox()) NetworkProcess::SendItemUse_New({.unique = box});
  run = now;
  const bool sent = PlayerControl::IsUILocked();
  if (!sent) run.all = run.left = 1;
  return sent;
}

void draws::show(GachaType kind, SummonType how, std::span<const int> pieces, std::function<void()> again) {
  if (older::showResult(cardKind(kind), how, pieces, again)) return;
  UIManager::Confirm_Gacha(std::move(again), kind, how, FakeType::No, GoodsType_Shop::None,
                           {pieces.begin(), pieces.end()}, 0, 0, 1, 1, 1);
}

// --- what was drawn

namespace {
constexpr int firstByBox = 10000;  // in place of a product's number
constexpr GachaType boxes[] = {GachaType::ZODIAC, GachaType::SUHO, GachaType::TRANSFORM, GachaType::MAPAE};

void ReceiveRandom(const SP_Random& draw) {
  const GachaType type{SP_Random::GetGachaType(draw.iCSID)};
  const CardKind& kind = cardKind(type);
  PlayerControl::ClearAllAction();
  const auto rare = [&](int piece) { return kind.grade(piece) > keptAtOnce; };
  if (std::any_of(draw.RandomIDX.begin(), draw.RandomIDX.end(), rare)) kind.redrawWaits(true);
  if (draw.iCSID < firstByBox) {
    if (kind.redraw == 0) return;  // no draw
    if (draws::run.product != draw.iCSID) draws::run = {.product = draw.iCSID, .all = 1, .left = 1};
  } else if (draws::run.box == 0) {
    draws::run = {};  // a bonus
  }
  UIManager::HighUIClose();
  if (draws::run.all == 1 && older::showResult(kind, SummonType::Summon, draw.RandomIDX)) return;
  UIManager::Confirm_Gacha({}, type, SummonType(draw.iRedraw), FakeType::Yes, GoodsType_Shop::None,
                           {draw.RandomIDX.begin(), draw.RandomIDX.end()}, 0, draw.iCSID, 1, draw.iReversal,
                           draws::run.left);
}
const net::Handler onDraw(ReceiveRandom);
}  // namespace

int SP_Random::GetGachaType(int iCSIndex) {
  if (iCSIndex >= firstByBox && iCSIndex < firstByBox + int(std::size(boxes))) return int(boxes[iCSIndex - firstByBox]);
  const auto* product = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.find(iCSIndex);
  return product ? product->iCashShop_GoodsType : int(GachaType::Null);
}

// --- pieces that wait to be kept or drawn anew

namespace {
struct RedrawBlock {  // that was asked for last
  int start = 0;
  int all = 0;  // on the server; 0 until the first ones have come
};
State<OrderedMap<int, RedrawBlock>> blocks = fresh;
}  // namespace

void draws::moreRedraws(int type) {
  const RedrawBlock block = blocks.get(type);
  const int known = int(redraws.get(type).size());
  if (block.start < known && known < block.all) NetworkMain::SendRedrawList(type, known);
}
void NetworkMain::SendRedraw(int _iActionType, int _iType, int _iRedrawUnique) {
  Log::log("CP_REDRAW : {} / {} / {}", _iActionType, _iType, _iRedrawUnique);
  draws::redrawUnanswered = true;
  request(UILock::Redraw, CP_REDRAW{.iActionType = _iActionType, .iType = _iType, .iRedrawUnique = _iRedrawUnique});
}
void NetworkMain::SendRedrawList(int _iType, int _iStartIndex) {
  RedrawBlock& block = blocks[_iType];
  block.start = _iStartIndex;
  if (_iStartIndex == 0) block.all = 0;
  Log::log("CP_REDRAWLIST : {} / {}", _iType, _iStartIndex);
  request(UILock::Redraw, CP_REDRAWLIST{.iType = _iType, .iStartIndex = _iStartIndex});
}

namespace {
void ReceiveRedraw(const SP_REDRAW& reply) {
  draws::redrawUnanswered = false;
  const CardKind* kind = redrawnAs(reply.iType);
  if (failed(reply.iResult) || !kind) return;
  constexpr int kept = 0;
  if (reply.iActionType == kept) return NetworkMain::SendRedrawList(reply.iType, 0);
  for (STRUCT_REDRAWINFO& slot : draws::redraws[reply.iType])
    if (slot.iIndex == reply.iRedrawIndex) {
      slot.iItemIndex = reply.iItemIndex;
      ++slot.iDrawCount;
    }
  draws::changed.tell();
  draws::show(kind->type, SummonType::Redraw, {{reply.iItemIndex}});
}
void ReceiveRedrawList(const SP_REDRAWLIST& list) {
  const CardKind* kind = redrawnAs(list.iType);
  if (!kind) return;
  draws::redrawUnanswered = false;
  auto& slots = draws::redraws[list.iType];
  RedrawBlock& block = blocks[list.iType];
  block.all = list.iCount;
  if (block.start == 0) slots.clear();
  for (const STRUCT_REDRAWINFO& slot : list.stRedrawList) {
    const auto known = std::find_if(slots.begin(), slots.end(), [&](auto& one) { return one.iIndex == slot.iIndex; });
    if (known != slots.end())
      *known = slot;
    else if (slot.iIndex != 0)
      slots.push_back(slot);
  }
  kind->redrawWaits(!slots.empty());
  draws::changed.tell();
}
const net::Reply onRedraw(ReceiveRedraw), onRedrawList(ReceiveRedrawList);
}  // namespace

// --- failed syntheses that bring a piece in the end

void NetworkMain::Request_Synthesis_FullStack_Count(int i32RewardType) {
  Log::log("CP_SYNTHESIS_FULLSTACK_COUNT : ");
  request(UILock::None, CP_SYNTHESIS_FULLSTACK_COUNT{.i32Type = i32RewardType});
}
void draws::askFailures(RewardType kind) {
  if (GameMain::SynthesisDefine_Check(kind)) NetworkMain::Request_Synthesis_FullStack_Count(int(kind));
}
void NetworkMain::Request_Synthesis_FullStack_Reward(int i32RewardType, int i32RewardGrade) {
  Log::log("CP_SYNTHESIS_FULLSTACK_REQUSET : ");
  request(UILock::None,
          CP_SYNTHESIS_FULLSTACK_REQUSET{.i32RewardType = i32RewardType, .i32RewardGrade = i32RewardGrade});
}

namespace {
void ReceiveSynthesisFullstackCount(const SP_SYNTHESIS_FULLSTACK_COUNT& counts) {
  NetworkProcess::_Dic_FailCount.set(counts.i32Type, counts.i32Count);
  NetworkProcess::_Dic_TradeCount.set(counts.i32Type, counts.i32TradeCount);
  draws::changed.tell();
}
void ReceiveSynthesisFullstackRequset(const SP_SYNTHESIS_FULLSTACK_REQUSET& reply) {
  if (reply.i32Result == 0) draws::askFailures(RewardType(reply.i32Type));
}
const net::Reply onCounts(ReceiveSynthesisFullstackCount), onClaim(ReceiveSynthesisFullstackRequset);
}  // namespace
