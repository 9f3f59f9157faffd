// He trades with others.
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "features/exchange/UICon_Exchange.h"
#include "sandbox/evening/ways/Ways.h"
#include "ui/framework/Gates.h"
#include "ui/items/ListItem_Item_S.h"

namespace {
using ways::open, ways::tap, ways::Way;

constexpr double listsCome = 4;  // seconds: at intervals
constexpr const char* offer = "ListItem_Exchange_Sale0 ListItem_Exchange_Sale1 ListItem_Exchange_Sale2";
constexpr const char* ownOffer = "ListItem_Exchange_Register0 ListItem_Exchange_Register1";

void visit(Evening& his, const std::vector<const char*>& taps) {
  constexpr int opens = 22;
  if (UIManager::iExchangeIndex != 0) {  // newcomers may not
    his.order("레벨 100");
    his.order(fmt::format("메인퀘스트 {}", opens));
    his.order("이동 1001 64 69");
    his.rest(4);
  }
  open(his, enum_UICon::UICon_Exchange, taps);
}
void lookAtOffers(Evening& his) {
  visit(his, {"ClickSearchMainTab", "ClickButon"});
  his.rest(listsCome);
}
void lookAround(Evening& his) {
  for (int taps = 3 + his.below(8); taps > 0 && exchange::market(); --taps) his.tapSomething(), his.rest(0.5);
}

void buy(Evening& his) {
  lookAtOffers(his);
  tap(his, {offer, "Show_MarketPrice", "ClickCompareItem"});
  his.finger.back();
  for (int times = 1 + his.below(3); times > 0; --times) tap(his, {offer, "Buy_MarketItem", "Click:1"}), his.rest(1);
  if (his.happens(70)) tap(his, {"_Text_MainTap2", "ListItem_Exchange_History0 ListItem_Exchange_History1"});
  lookAround(his);
}
void buySeveral(Evening& his) {
  lookAtOffers(his);
  tap(his, {"ClickMultyBuyCheck", "ClickMultiBuy", "ClickMultyBuy"});
  if (his.happens(30)) tap(his, {"ClickException"});
  tap(his, {"ClickBuy"});
  his.rest(his.between(0, 8));
  lookAround(his);
}
void narrowDown(Evening& his) {
  static constexpr const char* parts[] = {"MinHandle", "MaxHandle", "fillRect"};
  lookAtOffers(his);
  tap(his, {"ButtonSet_SettiongOpen", "SetQulity SetElement SetSocket SetUnique"});
  for (int drags = 3 + his.below(5); drags > 0; --drags)
    if (const SceneObject* const its = his.finger.find(his.oneOf(parts))) {
      const Vec2 place = its->screenRect().center();
      his.did("drags " + its->name);
      his.finger.drag(place, place + Vec2{his.between(-400, 400), 0}, 0.3);
    }
  tap(his, {"OptionApply"});
  his.rest(listsCome);
  lookAround(his);
}
void lookForName(Evening& his) {
  visit(his, {"ClickSearch"});
  his.rest(0.5);
  if (!his.finger.free("_inputField")) return;
  his.finger.type("_inputField", "검");
  tap(his, {"ListItem_Exchange_SearchName0 ListItem_Exchange_SearchName1", "ClickButon", "ClickChangeShomode"});
  his.rest(listsCome);
  lookAround(his);
}

// What was sold he collects, some of the rest he takes back, then he offers more.
void sell(Evening& his) {
  his.order("아이템 301 30");
  visit(his, {"_Text_MainTap1"});
  his.rest(1);
  if (his.finger.free("ClickGetReward")) tap(his, {"ClickGetReward"});
  if (his.finger.free("ListItem_Exchange_Register0"))
    his.happens(50) ? tap(his, {ownOffer, "TakeBackMarketItem", "Click:1"}) : tap(his, {"ClickButton", "Click:1"});
  for (int offers = 1 + his.below(3); offers > 0 && exchange::market(); --offers) {
    std::vector<Control*> goods;
    for (ListItem_Item_S* const cell : exchange::market()->object().allBelow<ListItem_Item_S>(false))
      if (cell->UlDataKey && !cell->_image_Blur.shown() && Finger::free(cell->object()))
        goods.push_back(cell->object().control);
    if (goods.empty()) return;
    his.press(*his.oneOf(goods));
    if (his.happens(20)) tap(his, {"ClickSpecialRegist"});
    tap(his, {"ClickNum:5", "ClickNum:0", "ClickNum:0", "ClickReadyRegist:1", "ClickRegistConfirm:1"});
    his.rest(1);
  }
  lookAround(his);
}

const Way whereTo[] = {{"a purchase in the market", buy},
                       {"many purchases in the market", buySeveral},
                       {"offers that suit him", narrowDown},
                       {"something by its name", lookForName},
                       {"his offers", sell, 2}};
}  // namespace
