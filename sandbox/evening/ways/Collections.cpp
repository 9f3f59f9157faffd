// Ways of somebody who has collected for months: pieces to combine and to draw anew, and what else he grows by chance.
#include "core/Events.h"
#include "core/Items.h"
#include "core/Player.h"
#include "features/inventory/UseItem.h"
#include "features/mapae/Tablets.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/draws/Cards.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::tapAround, ways::Way, ways::yes;

void earns(Evening& his) {
  for (const char* const words : {"레벨 100", "돈 100000000", "다이아 100000"}) his.order(words);
}

// Copies of whatever there is; rare ones wait to be kept or drawn anew.
void collects(Evening& his) {
  using sandbox::Card;
  earns(his);
  ways::arrange(his, [](sandbox::Player& him) {
    constexpr int mostPieces = 200;
    constexpr size_t mostWaiting = 40;
    for (const Card kind : {Card::Tablet, Card::Beast, Card::Stone, Card::Form, Card::EightStone})
      for (int piece = 1; piece < mostPieces; ++piece) {
        if (gradeOf(kind, piece) == 0 || him.world->happens(60)) continue;
        addCopies(him, kind, piece, 4);
        if (cardsOf(him).waiting.size() < mostWaiting) win(him, kind, piece);
      }
  });
  his.rest(1);
}

void combining(Evening& his) {
  collects(his);
  constexpr enum_UICon screens[] = {enum_UICon::UICon_Suho, enum_UICon::UICon_Transform, enum_UICon::UICon_EightStone,
                                    enum_UICon::UICon_ZodiacStone};
  open(his, his.oneOf(screens), {"ClickMainTab:1", "AutoAddPageData", "PageUpAndDown:-1"});
  tapAround(his, his.below(3));
  tap(his, {"ClickSynthesis"});
  his.rest(1);
  if (his.finger.free("RightBtn")) tap(his, {yes});
  tap(his, {"ClickSkip ClickNextStap", "ClickAllOpen", "ClickReGacha"});
  tapAround(his, 6);
}
void drawingAnew(Evening& his) {
  collects(his);
  constexpr enum_UICon screens[] = {enum_UICon::UICon_Suho, enum_UICon::UICon_Transform, enum_UICon::UICon_ZodiacStone,
                                    enum_UICon::UICon_Mapae};
  const enum_UICon screen = his.oneOf(screens);
  open(his, screen, {screen == enum_UICon::UICon_Mapae ? "ClickMainTab:4" : "ClickMainTab:2"});
  for (int times = 2 + his.below(4); times > 0; --times) {
    tap(his, {"Redraw Confirmation", yes});
    tapAround(his, 2);
  }
}

void companion(Evening& his) {
  collects(his);
  for (const int material : {508, 509, 514, 515}) his.order(fmt::format("아이템 {} 50", material));
  constexpr enum_UICon screens[] = {enum_UICon::UICon_Suho, enum_UICon::UICon_Transform};
  const enum_UICon screen = his.oneOf(screens);
  open(his, screen, {"ClickListItem", "ClickSinsung"});
  for (int times = 1 + his.below(4); times > 0; --times) tap(his, {"ClickSinSungEnchant", "ClickLock"});
  his.finger.back();
  his.rest(0.5);
  tap(his, {"ClickSinsung", "ClickConfirm ClickCancel", yes});  // of what came last
  his.goHome();
  open(his, screen, {"ClickListItem", "ClickUse"});
  his.look();
  if (his.happens(50)) open(his, screen, {"ClickSuhoSettingCheck", "ClickUse"});
}

// Five that have grown become a rarer one.
void tablets(Evening& his) {
  constexpr int pony = 1, capital = 1;  // the others of its grade come grown
  collects(his);
  for (int blows = 15; blows > 0 && ::tablets::dataOf(pony).iMapae_Level < ::tablets::mostLevel(pony); --blows)
    NetworkMain::MapaeGrowUp(0, pony, capital), his.rest(0.5 + his.late);
  open(his, enum_UICon::UICon_Mapae, {"ClickMainTab:1"});
  if (his.happens(50)) {
    tap(his, {"ClickMapaeIcon", "ClickUpgrade", "ClickUpgrade"});
    his.rest(5);
    return tap(his, {"ClickMapaeIcon", "ClickResetMapae", yes});
  }
  tap(his, {"ClickMapaeListTab:1", "ClickSubTab:6", "OnClickGachaProbButton"});
  tapAround(his, 2);
  his.finger.back();
  for (int picks = 14; picks > 0; --picks) tap(his, {"ClickMapaeIcon"});
  tap(his, {"ClickUpgrade", "ClickConfirmEvolution"});
  his.rest(5);
}

void boxes(Evening& his) {
  earns(his);
  constexpr int all[] = {704, 717};
  const int box = his.oneOf(all);
  his.order(fmt::format("아이템 {} 20", box));
  his.rest(1);
  NetworkProcess::SendItemUse_New({.unique = GameMain::GetItemUnique(box), .count = 1 + his.below(3)});
  tap(his, {"ClickSkip ClickNextStap ClickAllOpen", "ClickAllOpen", "ReOpen_Shop", yes});
  tapAround(his, 6);
}
void draws(Evening& his) {
  earns(his);
  open(his, enum_UICon::UICon_CashShop, {"ClickMainTab:1", "ClickListItem", "ClickBuy"});
  tap(his, {"ClickSkip ClickNextStap ClickAllOpen", "ClickAllOpen", "ClickReGacha", yes});
  tapAround(his, 6);
}

void jar(Evening& his) {
  earns(his);
  his.order("아이템 541 10");
  for (const int material : {121, 122, 123, 124, 131, 132, 133, 134}) his.order(fmt::format("아이템 {}", material));
  open(his, enum_UICon::UICon_Alchemy, {"ClickTabButton:2"});
  for (int materials = 3; materials > 0; --materials) tap(his, {"ListItem_AlchemyList0"}), his.rest(0.5);
  tap(his, {"ClickTabButton:3"});
  for (int materials = 5; materials > 0; --materials) tap(his, {"ListItem_AlchemyList0"}), his.rest(0.5);
  for (int times = 1 + his.below(2); times > 0; --times) tap(his, {"ClickReLoad", yes}), his.rest(2);
  tap(his, {"ClickAlchemyStart", yes});
  his.rest(5);
}

void games(Evening& his) {
  for (const int piece : {5002, 5011, 5012, 5013}) his.order(fmt::format("아이템 {} 30", piece));
  const auto page = [&](enum_EventData kind, const std::vector<const char*>& taps) {
    UIManager::UIOpen(enum_UICon::UICon_Event, int(kind));
    his.rest(1);
    tap(his, taps);
  };
  switch (his.below(4)) {
    case 0:
      page(enum_EventData::Yutnori, {"OnClickSelectRewarad", "ClickSelect", yes});
      for (int throws = 12; throws > 0; --throws) tap(his, {"OnClickPlay"}), his.rest(4);
      break;
    case 1:
      page(enum_EventData::NewYearBingo, {"ClickChoice"});
      for (int stamps = 20; stamps > 0; --stamps) tap(his, {"ClickRandom"}), his.rest(0.5);
      tap(his, {"ClickReceive", "ClickReset", yes});
      break;
    case 2:
      page(enum_EventData::Draw, {"ClickSelectReward", "ClickSelect", yes});
      for (int cards = 12; cards > 0; --cards) tap(his, {"ClickListItem"}), his.rest(1);
      tap(his, {"ClickReward", yes, "ClickReward", yes});
      break;
    default: page(enum_EventData::SevenDayMission, {"ClickDayTab", "ClickReward"});
  }
  tapAround(his, 4);
}
void pass(Evening& his) {
  earns(his);
  open(his, enum_UICon::UICon_SeasonPass, {"ClickPassRewardList", "ClickBuy", yes});
  tapAround(his, 3);
  his.goHome();
  open(his, enum_UICon::UICon_SeasonPass, {"ClickRewardReceive", "ClickAllRewardReceive"});
}

// Drawn until all are of one colour.
void fortune(Evening& his) {
  earns(his);
  his.order("아이템 30058 500");
  open(his, enum_UICon::UICon_Fortune, {"ClickMainTab", "CilckSubTab"});
  for (int draws = 40; draws > 0 && ways::called("FortuneConfirmed").empty(); --draws) {
    tap(his, {"FortuneInsert"});
    his.rest(0.5);
    if (!ways::called("RightBtn").empty()) tap(his, {"RightBtn"});
  }
  his.rest(2);
  tap(his, {"FortuneConfirmed", yes, "ClickAllSet"});
  his.finger.back();
  tap(his, {"FortuneReset", yes});
}

// They hunt for him, as he tells them.
void clones(Evening& his) {
  earns(his);
  his.order("아이템 6302 3");
  open(his, enum_UICon::UICon_Clone, {"ClickMainTab:1", "ClickCloneType", "ClickCloneManner", "ClickCloneItemRooting"});
  tap(his, {"ClickCloneSettingSave", "ClickMainTab:0", "ClickNameChange"});
  his.rest(0.5);
  if (his.finger.free("InputField_Input")) his.finger.type("InputField_Input", "그림자");
  tap(his, {yes, "ClickSummonBtn"});
  his.rest(60 + his.below(10));
  tap(his, {"ClickAllGetBtn", yes, "ClickTab", yes});
  tapAround(his, 4);
}

const Way whereTo[] = {{"his copies", combining},
                       {"drawing anew", drawingAnew},
                       {"his companion", companion},
                       {"his tablets", tablets},
                       {"boxes", boxes},
                       {"the draws", draws},
                       {"the jar", jar},
                       {"games", games, 2},
                       {"his pass", pass},
                       {"a whole fortune", fortune},
                       {"his clones", clones}};
}  // namespace
