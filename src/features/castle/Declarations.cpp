#include "features/castle/Declarations.h"

#include "core/Guild.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

WINDOW(UICon_Confirm_Proclamation, UICon_Confirm_Proclamation, Small, UIMiddle, 0)
OPENS(Confirm_CastleProclamation, UICon_Confirm_Proclamation, Open)

State<std::vector<stDeclareInfo>> NetworkProcess::_stDeclareInfo = fresh;

namespace {
const net::Reply onList(+[](const SP_VOVADU_CASTLE_DECLARE_LIST& list) {
  NetworkProcess::_stDeclareInfo.assign(list.stDeclareInfo.begin(), list.stDeclareInfo.end());
});
const net::Reply onDeclared(+[](const SP_VOVADU_CASTLE_DECLARE& reply) {
  if (!failed(reply.i32Result)) GameMain::munpa_Coin = reply.i64MunpaCoin;
});
}  // namespace

void NetworkMain::SendCastleInfo(int castle) {
  Log::log("CP_VOVADU_CASTLE_INFO");
  SendPacket(CP_VOVADU_CASTLE_INFO{.i32CastleIndex = castle});
}
void NetworkMain::SendCastleDeclareList(int castle, int type) {
  Log::log("CP_VOVADU_CASTLE_DECLARE_LIST");
  const CP_VOVADU_CASTLE_DECLARE_LIST asks{.i32CastleIndex = castle, .I32UIType = type};
  type != 0 ? request(UILock::CastleProcess, asks) : SendPacket(asks);  // nobody answers who leaves
}
void NetworkMain::SendCastleDeclareUI(int castle) {
  Log::log("CP_VOVADU_CASTLE_DECLARE_UI");
  request(UILock::CastleProcess, CP_VOVADU_CASTLE_DECLARE_UI{.i32CastleIndex = castle});
}
void NetworkMain::SendCastleDeclare(int castle, int coins) {
  Log::log("CP_VOVADU_CASTLE_DECLARE");
  request(UILock::CastleProcess, CP_VOVADU_CASTLE_DECLARE{.i32CastleIndex = castle, .i32DeclareCost = coins});
}

void UICon_Confirm_Proclamation::Open(int castle, int current, int) {
  const auto* row = TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.find(castle);
  castle_ = castle;
  price_ = row ? row->iCastle_LimitCost : 0;
  limit_ = current;
  const int64_t payable = std::min<int64_t>(GameMain::munpa_Coin, INT32_MAX);  // as much as a declaration can name
  const int64_t most = price_ > 0 ? std::min<int64_t>(payable / price_, limit_) : 0;
  Log::log("문파 기부 최대 개수 : {}", most);
  if (most < 1) return toast(tr("UI.CASTLE_PROCLAMATION.COIN_ERROR"));
  if (GameMain::munpa_Level < 2) return toast(tr("UI.CASTLE_PROCLAMATION.LEVEL_ERROR"));
  UICon::Open();
  const std::string name = UIManager::GetName_Goods(enum_CostType::Coin);
  const std::string picture = UIManager::GetSprite_Goods(enum_CostType::Coin).name;
  Text_Name = name + tr("SYSTEM.DONATION");
  _Text_ProclamationType = name + tr("UI.CASTLE_PROCLAMATION.COIN_TITLE");
  _Text_HoldProclamationType = tr("SYSTEM.BASIC.GET") + name;
  for (Widget* icon : {&image_Icon, &_Image_ProclamationType, &_Image_HoldProclamationType}) icon->sprite(picture);
  askUpTo(most);
}
void UICon_Confirm_Proclamation::changed(int units) {
  Text_CurValue = units;
  _Text_CurProclamationValue = grouped(cost());
  _Text_HoldCurProclamationValue = grouped(GameMain::munpa_Coin);
  Text_RemainProclamationCount =
      tr("UI.CASTLE.LIMIT.PROCLAMATION", {{"<MIN>", std::to_string(units)}, {"<MAX>", std::to_string(limit_)}});
  usable(Button_BuyTry, cost() <= GameMain::munpa_Coin);
}
void UICon_Confirm_Proclamation::Buff_Buy_Try() {
  UIManager::ConfirmWin_Cost(tr("UI.CASTLE_PROCLAMATION.COIN_TITLE"), cost(), tr("UI.BASIC.CURCOIN"),
                             GameMain::munpa_Coin, Asker(*this).hears([this, coins = int(cost())](bool yes) {
                               if (!yes) return;
                               NetworkMain::SendCastleDeclare(castle_, coins);
                               Close();
                             }),
                             tr("UI.CASTLE_PROCLAMATION.CONFIRM_TITLE"), enum_CostType::Coin, enum_CostType::Coin);
}
