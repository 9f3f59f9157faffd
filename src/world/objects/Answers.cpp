// What the other rooms ask of the world.
#include "core/Beasts.h"
#include "core/FieldHooks.h"
#include "core/Hub.h"
#include "core/Jobs.h"
#include "core/MapState.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/TableHooks.h"
#include "net/session/WorldHooks.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"
#include "startup/definitions/SkillHooks.h"
#include "ui/badges/Hooks.h"
#include "ui/services/DirectionArrows.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/effects/ParticleToTarget.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

using namespace FieldObjectManage;

// --- who is there
namespace {
const Attach mine(field::GetMyPC, []() -> FieldCharacter* { return myPC.get(); });
const Attach anybody(field::findCharacter, [](FieldId unique) -> FieldCharacter* { return as<PC>(unique); });
const Attach middle(field::centerOf, [](FieldId unique) -> std::optional<Vec3> {
  const auto* who = as<Character>(unique);
  return who ? std::optional(who->centerPos->position()) : std::nullopt;
});
const Attach guild(badges::munpaInfo, []() -> std::optional<badges::GuildPlace> {
  if (!myPC) return std::nullopt;
  return badges::GuildPlace{myPC->munpaInfo.MunpaUnique, myPC->munpaInfo.iClass};
});
const Attach tables(field::MyCharacterNow, []() -> std::optional<MyCharacter> {
  const PC* me = myPC.get();
  if (!me) return std::nullopt;
  MyCharacter all{.job = me->_Job,
                  .level = me->Level,
                  .grade = me->grade_4725K,
                  .partisan = me->partisan_4725K,
                  .exConvictCnt = PlayData::ExConvictCnt,
                  .charm = PlayData::_Stat.GetStat32(BALANCE_POWER_PARTS32::CHA),
                  .decreaseConsumMp = PlayData::_Stat.DecreaseConsumMp,
                  .guildClass = me->munpaInfo.iClass};
  for (const SinSu_SummonInfo& beast : me->Arr_summonSinSu)
    if (beast.iSinSuID != 0) all.summonedBeasts.push_back(beast.iSinSuID);
  return all;
});

}  // namespace
int StatType_4725_Manager::GetStatValue(StatType4725K type) {
  if (!myPC) return 0;
  switch (type) {
    case StatType4725K::Level: return myPC->Level;
    case StatType4725K::MyungHo: return myPC->myunghoindex;
    case StatType4725K::Grade: return int(myPC->grade_4725K);
    default: return 0;
  }
}
namespace {

// --- what he may do, and what is done with him
const Attach place(flow::placeMyCharacter, [](Vec3 at) {
  if (myPC) myPC->ForceMove(at);
});
const Attach control(field::enablePlayerControl, [](bool on) { PlayerControl::Lock(!on, "asked for"); });

// --- whom skills can meet
class Around : public SkillField {
 public:
  Clickable* me() const override { return myPC.get(); }
  Clickable* alive(FieldId fieldUnique) const override {
    Clickable* one = find(fieldUnique);
    return one && one->isAlive() ? one : nullptr;
  }
  Kind kindOf(const Clickable& target) const override {
    switch (target.myType) {
      case CharacterType::YOU: return Kind::Me;
      case CharacterType::PC: return Kind::Player;
      case CharacterType::NPC: return Kind::Monster;
      case CharacterType::FIELDITEM: return Kind::Item;
      default: return Kind::Other;
    }
  }
  FieldId uniqueOf(const Clickable& target) const override { return target.unique; }
  bool isWithin(const Clickable& target, int tiles) const override {
    return PlayerControl::CheckDistance(target, tiles);
  }
  bool BuffCheck(const Clickable& target) const override { return target.BuffCheck(); }
  bool DebuffCheck(const Clickable& target, int cleansLevel) const override { return target.DebuffCheck(cleansLevel); }
};
const Attach around(field::SkillFieldNow, []() -> const SkillField* {
  static const Around all;
  return myPC ? &all : nullptr;
});

// --- how skills look
const Attach figure(skillfx::figure, [](FieldId unique) -> std::optional<skillfx::Figure> {
  const auto* who = as<Character>(unique);
  if (!who) return std::nullopt;
  return skillfx::Figure{.isPlayer = who->Equipable(),
                         .isMine = who->isMine(),
                         .bottom = who->bottomPos->position(),
                         .center = who->centerPos->position(),
                         .top = who->topPos->position(),
                         .attack = (who->attackPos ? who->attackPos : who->centerPos)->position(),
                         .angles = who->_ModelSocket->object().rotation().euler()};
});
const Attach shown(skillfx::create,
                   [](const std::string& name, Vec3 at, Vec3 angles, FieldId parent, float lifeTime) -> SceneObject* {
                     Clickable* owner = find(parent);
                     EffectEndEvent* effect = GameMain::OutPoolEffect(owner, name, at, angles);
                     if (!effect) return nullptr;
                     effect->WaitTime = lifeTime;
                     if (owner) owner->LinkEffect(*effect, SKILL_EFFECT_POS::BOTTOM);
                     return &effect->object();
                   });

// Coins leave who dropped them, and fly to the player.
Routine flyCoins(Ref<Clickable> from, float delay) {
  co_await seconds(delay);
  EffectEndEvent* coins = from && myPC ? from->show("EFF_Coin") : nullptr;
  if (!coins) co_return;
  if (const Ref<ParticleToTarget> pulled = coins->object().get<ParticleToTarget>()) pulled->Target = myPC->object();
}
const Attach coins(field::flyCoins, [](FieldId from) {
  if (const auto* who = as<Character>(from)) GameMain::instance->start(flyCoins(find(from), who->GetDieTime()));
});
}  // namespace

// --- asked by name

SceneObject* field::myFeet() { return myPC ? myPC->bottomPos.get() : nullptr; }
int flow::myBeastsOnField() { return myPC ? int(myPC->list_myPet.size()) : 0; }
void flow::lockPlayer() { PlayerControl::Lock(true, "the scene changes"); }
void field::fadeOutMyPC() {
  if (myPC) myPC->DoFadeOut();
}
bool field::occupyTile(int x, int y) { return _OccupiedManage.add({x, y}); }
void field::celebrate(const char* effect, const char* sound) {
  if (!myPC) return;
  myPC->show(effect);
  myPC->sound(sound, true);
}

bool skillfx::isSimplified(FieldId who, int) {
  constexpr int onCastleMaps = 1, castle = 3;
  const int wanted = Setting::CastleEffect;
  if (wanted == 0 || !myPC || isMe(who)) return false;
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return wanted != onCastleMaps || (map && int(map->MapType) == castle);
}
bool skillfx::poolIsFull() { return !GameMain::EffectPoolLiveCheck(); }
bool field::HasEffect(const std::string& effect) { return GameMain::hasEffect(effect); }
void skillfx::sound(const std::string& clip, Vec3 place, float delay, bool mine) {
  GameMain::SoundEffect(clip, place, {.others = !mine, .delay = delay});
}
void skillfx::fliesFor(SceneObject& effect, float seconds) {
  const Ref<EffectEndEvent> event = effect.get<EffectEndEvent>();
  if (!event) return;
  event->EndTime(seconds);
  event->WaitTime = std::max(event->WaitTime, seconds + 1);  // nobody else gets it in mid-air
}
void skillfx::stopParticles(SceneObject& effect) {
  if (const Ref<EffectEndEvent> event = effect.get<EffectEndEvent>()) event->Stop();
}
void skillfx::keepForBuff(FieldId target, int skill, SceneObject& effect) {
  if (auto* who = as<Character>(target)) who->BuffEffectObjAdd(skill, &effect);
}
void skillfx::keepForSpecial(FieldId target, int skill, SceneObject& effect) {
  if (auto* who = as<Character>(target)) who->SpecialSkillEffectObjAdd(skill, &effect);
}
bool skillfx::lacksSpecialEffect(FieldId target, int skill) {
  const auto* who = as<Character>(target);
  return who && who->dicApplySpecialSkill.contains(skill) && !who->stateEffects.get(skill);
}
