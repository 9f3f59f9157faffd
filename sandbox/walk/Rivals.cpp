// Other players: one sells, one is wanted, and a guild holds the castle.
#include "core/Castles.h"
#include "core/Guild.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "features/castle/CastleBattle.h"
#include "features/castle/CastleCycle.h"
#include "features/castle/SiegeMessages.h"
#include "features/castle/UICon_QuickCastle.h"
#include "features/duels/PVPBookCon_Villain.h"
#include "features/exchange/ExchangeCon_ItemList.h"
#include "features/exchange/ExchangeCon_SaleList.h"
#include "features/itemdetail/ItemDetailCon_Button.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/UIManager.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

void Walk::market() {
  Finger& f = finger_;
  step("diamonds", [&] {
    constexpr int needed = 5000;
    order(fmt::format("다이아 {}", needed));
    f.wait("them", [] { return GameMain::rubies >= needed; });
  });
  step("the market", [&] {
    openFromMenu(enum_UICon::UICon_Exchange);
    f.rest(0.5);
    f.tap("_Text_MainSearchTap1");
    const auto offered = [](const auto& one) { return one._Button_Saleslist.touchable(); };
    f.tap(row<ListItem_Exchange_IndexList>("a weapon", offered)._Button_Saleslist.object());
    row<ListItem_Exchange_Sale>("who sells it", [](auto&) { return true; });
    f.rest(0.5);
  });
  step("bought", [&] {
    const size_t things = GameMain::inventoryItems_New.size();
    const auto forAll = [](const auto& one) { return !one._Obj_SpecialExchangeFlag.shown(); };
    f.tap(row<ListItem_Exchange_Sale>("an offer", forAll).object());
    const std::string buys = fmt::format("ClickButton:{}", int(enum_DetailButton::Buy_MarketItem));
    f.waitFor(buys);
    f.rest(0.5);
    f.tap(buys);
    f.waitFor("_Text_RightBtn");
    f.tap("_Text_RightBtn");
    f.wait("it in the bag", [&] { return GameMain::inventoryItems_New.size() > things; });
    f.rest(0.5);
  });
  leave(enum_UICon::UICon_Exchange);
}

void Walk::duel() {
  constexpr int mountain = 1002;
  constexpr auto book = enum_UICon::UICon_PVPBook;
  Finger& f = finger_;
  std::string name;
  step("somebody is wanted", [&] {
    const auto here = [] { return std::ranges::any_of(PlayData::_VillainList, &VillainData::_bIsPlay); };
    for (int tries = 0;; ++tries) {
      openFromMenu(book);
      f.rest(0.5);
      f.tap("ClickMainTab:1");
      f.rest(1);
      if (here() || tries == 4) break;
      leave(book);  // he signs out for a minute now and then; the list is a new one after half of it
      f.rest(31);
    }
    f.wait("the way to him", [&] {
      for (ListItem_Villain* one : Scenes::all<ListItem_Villain>(false))
        if (one->Text_Login.text() == tr("UI.ListItem.Friend.Online") && Finger::free(one->Tracked_Button.object()))
          return name = one->Text_Name.text(), f.tap(one->Tracked_Button.object()), true;
      return false;
    });
  });
  step("the way to him", [&] {
    answerYes();
    arriveAt(mountain);
  });
  const std::string unhurt = "무적";  // else it is anybody's fight
  order(unhurt);
  step("a duel", [&] {
    f.tap("Button_Pk");
    f.wait("leave to fight", [] { return FieldObjectManage::myPC->IsPkOn; });
    const int before = PlayData::KillCnt;
    f.patience = 120;  // he may just have signed out
    f.wait("his fall", [&] {
      Ref<PC> rival;
      FieldObjectManage::each<PC>([&](PC& one) {
        if (one.userName == name && one.isAlive() && inReach(one)) rival = one;
      });
      if (rival && !FieldObjectManage::myPC->IsActing()) tapOn(*rival);
      return PlayData::KillCnt > before;
    });
    f.patience = 60;
    f.rest(1);
  });
  step("peace", [&] {
    f.wait("it", [&] {
      if (f.free("Button_Pk") && FieldObjectManage::myPC->IsPkOn) f.tap("Button_Pk"), f.rest(1);
      return !FieldObjectManage::myPC->IsPkOn;
    });
  });
  order(unhurt);
}

void Walk::siege() {
  using enum CASTLE_TIME_STATE;
  constexpr int castle = 1004, whiteTiger = 994;
  Finger& f = finger_;
  const auto comes = [&](CASTLE_TIME_STATE phase) {
    f.wait("the war", [phase] { return NetworkProcess::castlePhase() == phase; });
  };
  step("a war for the castle", [&] {
    constexpr int grown = 2;
    order(fmt::format("문파레벨 {}", grown));
    order("문파엽전 1000000");
    openFromMenu(enum_UICon::UICon_Munpa);
    f.wait("a grown guild", [] { return GameMain::munpa_Level == grown; });
    f.rest(0.5);
    leave(enum_UICon::UICon_Munpa);
    order("공성");
    comes(CTS_DECLARE_START);
    f.rest(1);
  });
  step("declared", [&] {
    f.waitFor("ClickCastleOpen");
    f.tap("ClickCastleOpen");
    f.waitFor("ClickProclamation");
    f.rest(0.5);
    f.tap("ClickProclamation");
    f.waitFor("Buff_Buy_Try");
    f.rest(0.3);
    f.tap("Buff_Buy_Try");
    answerYes();
    f.wait("leave to fight", [] { return NetworkProcess::_iBattleJoinType == 0; });
    f.rest(1);
  });
  leave(enum_UICon::UICon_Castle);
  step("into the castle", [&] {
    comes(CTS_READY_TEN_MIN);
    f.rest(3);
    f.tap("ClickCastleOpen");
    f.tap(row<ListItem_CastlAdmission>("the castle", [](auto& one) { return one.DataKey == 1; }).object());
    arriveAt(castle);
  });
  step("the battle", [&] {
    comes(CTS_BATTLE);
    f.rest(5);
  });
  step("a sacred beast falls", [&] {
    order("이동 1004 48 50");
    arriveAt(castle);
    const std::string me = FieldObjectManage::myPC->userName;
    attack(whiteTiger);
    f.wait("its blessing", [&] {  // may come a while after its fall
      const auto beast = PlayerControl::targetclickable;
      if (beast && beast->isAlive() && !FieldObjectManage::myPC->IsActing()) tapOn(*beast);
      return GameMain::dic_SinmulBuff[0].name == me;
    });
    f.rest(1);
  });
  step("the end of the war", [&] {
    f.patience = 200;
    f.wait("it", [] { return GameMain::iNowCastleIndex == 0; });
    f.patience = 60;
    f.rest(1);
  });
  step("home from the war", [&] {
    arriveAt(1002);
    if (f.find("ClickTimeDungeonOut")) throw Finger::Stuck("there is a way out of nowhere");
  });
}
