// Ways into a guild's windows, as those see them who have a say there.
#include "core/PlayData.h"
#include "engine/services/Folders.h"
#include "engine/draw/Picture.h"
#include "engine/services/Files.h"
#include "engine/services/Gallery.h"
#include "features/guild/GuildMessages.h"
#include "net/packets/Social.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/castle/Siege.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::arrange, ways::open, ways::tap, ways::Way, ways::yes;

// Much goes on in it: people of all ranks, some who ask to join, friends and foes, and funds for anything.
void prosper(Evening& his) {
  his.device.game().with([&](sandbox::World& world) {
    sandbox::Player* const player = world.playerOf(PlayData::_CharUnique.value);
    sandbox::Guild* const its = player ? sandbox::guildOf(*player) : nullptr;
    if (!its) return;
    constexpr int highest = 10;
    its->level = his.happens(70) ? highest : 1 + his.below(highest);
    its->coins = his.happens(80) ? 1'000'000'000 : 0;
    its->diamonds = 100'000;
    its->members[player->character].given = 100'000;
    constexpr size_t many = 15;
    for (const char* name : {"달래", "머루", "칡넝쿨"}) {
      if (its->members.size() > many) break;
      const int job = 1 + his.below(3);
      its->members[world.nextUnique()] = {name, "안녕하세요.", 3 * his.below(2), job, job, 70, 50, 50};
      its->asking[world.nextUnique()] = {fmt::format("{}의벗", name), "받아 주세요.", 0, job, job, 65};
    }
    for (sandbox::Guild* const other : sandbox::guilds(world))
      if (other != its && !its->allies.contains(other->unique) && his.happens(50))
        its->asksUs.insert(other->unique), other->askedByUs.insert(its->unique);
    sandbox::Castle& castle = sandbox::castleOf(world);
    if (castle.phase == sandbox::SiegePhase::Declare && his.happens(50)) castle.owner = its->unique;
    if (sandbox::Character* const other = world.character(world.players.front()->character))
      noteFight(world, player->me(), *other, his.happens(50));
    tellGuild(*player), tellAlliances(*player), tellCastle(*player);
  });
}

// Taps one after another; what a field takes, he writes.
void go(Evening& his, const std::vector<const char*>& steps) {
  static constexpr const char* words[] = {"백호문", "현무문", "샛별문", "다 함께 갑시다."};
  open(his, enum_UICon::UICon_Munpa, {});
  for (const char* const step : steps) {
    his.rest(his.between(0.3f, 1));
    if (!UIManager::CheckUIActive(enum_UICon::UICon_Munpa)) return;
    tap(his, {step});
    if (std::string_view(step).starts_with("InputField"))
      his.write(std::string_view(step) == "InputField_Name" || his.happens(40)
                    ? fmt::format("새벽{}문", his.below(1000))
                    : his.oneOf(words));
  }
}

void leave(Evening& his) {
  if (guild::mine()) NetworkMain::MunpaProcess(0, guild::master() ? GuildAct::Dissolve : GuildAct::Leave);
  his.rest(1);
  arrange(his, [](sandbox::Player& me) { waitsNoMore(me.me()); });
}
void found(Evening& his) {
  leave(his);
  his.order("레벨 100"), his.order("돈 1000000");
  go(his, {"ClickMainTab:3", "ClickMark", "InputField_Name", "ClickFoundation", yes});
  his.rest(1);
}
void search(Evening& his) {
  leave(his);
  go(his,
     {"InputField_Search", "MunpaSearch", "ClickMunpaBtn", "InputField_Input", yes, "ClickMainTab:2", "ClickMunpaBtn"});
  ways::tapAround(his, 8);
}

void photograph() {  // what may be its mark
  constexpr size_t side = 256;
  Gallery::folder() = Folders::data + "/photographs";
  Files::replace(Gallery::folder() + "/one.png",
                 encodePng(*makePicture(side, side, std::vector<uint32_t>(side * side, 0xFF2050C0))));
}

// Where he then taps around.
const std::vector<const char*> rooms[] = {
    {"ClickMainTab:0", "ClickAllianceTab:1", "Button_Alliance", "InputField_Input", yes},
    {"ClickMainTab:0", "ClickAllianceTab:2", "ClickAlliance"},
    {"ClickMainTab:0", "ClickAllianceTab:0", "Button_Alliance", "InputField_Input", yes, "ClickAlliance:1"},
    {"ClickMainTab:0", "ClickManagement", "ClickCheckMark", "InputField_Intro", "Modify_MunpaIntro"},
    {"ClickMainTab:0", "ClickManagement", "ClickManage", yes},
    {"ClickMainTab:0", "ClickNotificationChange", "InputField_Notice", "Modify_MunpaNotice"},
    {"ClickMainTab:0", "ClickDonate", "Donate", yes},
    {"ClickMainTab:0", "ClickHistory"},
    {"ClickMainTab:2", "ClickMemberClass", "ClickListItem", "ClickConfirm", yes},
    {"ClickMainTab:2", "ClickMemberExile", yes},
    {"ClickMainTab:2", "ClickBg", "ClickBtn"},
    {"ClickMainTab:2", "SendMemberJoinRequest", "ClickBg"},
    {"ClickMainTab:2", "ClickMsgSet", "InputField_Input", yes},
    {"ClickMainTab:3", "ClickQuestAccept", "ClickAccept", "ClickQuestAccept", yes, "ClickRefresh"},
    {"ClickMainTab:4", "ClickTab:1", "ClickBuffList", "ClickUpgrade", yes, "_RentalButton_Image"},
    {"ClickMainTab:4", "ClickTab:2", "ClickBuy", "Buff_Buy_Try", yes},
    {"ClickMainTab:4", "ClickTab:3", "ClickListItem", "ClickBid", yes, "ClickBid"},
    {"ClickMainTab:5", "ClickListItem", "ClickEnterOrSummon", yes, "ClickEnterOrSummon"},
    {"ClickMainTab:5", "ClickListItem", "ClickMunpaDungeon", "ClickEnterOrSummon", "ClickEnterOrSummon"},
    {"ClickMainTab:5", "ClickListItem", "ClickmunpaRanking", "ClickRankingSwap"},
    {"ClickMainTab:6", "ClickStation", "ClickPay", "ClickPayGoods:1", "ClickPay", "ClickMax", "ClickConfirm", yes,
     "ClickPrepareSet", "ClickCheckBox", "ClickConfirm", yes},
    {"ClickMainTab:5", "ClickWorldBattle", "ClickCharge", "ClickPlus", "ClickMax", "Request_ItemUse"},
    {"ClickMainTab:6", "ClickSeasonRevenue"},
    {"ClickMainTab:6", "ClickSubTab:1", "ClickConfirmOrCancel"},
    {"ClickMainTab:6", "ClickSubTab:2", "ClickCastleTariff ClickCastleDistribution"},
    {"ClickMainTab:6", "ClickChangeMark", "ClickConfirm", "ClickConfirm", "ClickConfirm"},
    {"ClickMainTab:6", "ClickChangeMark", "ClickCustomImage", "ClickSelectGalleryImage", "ClickConfirm",
     "ClickConfirm"},
    {"ClickMainTab:6", "ClickNameChange", "InputField_Input", yes, yes},
};
void lead(Evening& his) {
  photograph();
  for (int visits = 6; visits > 0; --visits) {
    if (!guild::master()) found(his);
    prosper(his);
    his.order("아이템 416 3");  // more time in the contest of guilds
    go(his, his.oneOf(rooms));
    for (int taps = 4; taps > 0; --taps) his.happens(30) ? his.act() : his.tapSomething();
  }
}

const Way whereTo[] = {{"a new guild", found}, {"a guild to join", search}, {"his own guild", lead, 4}};
}  // namespace
