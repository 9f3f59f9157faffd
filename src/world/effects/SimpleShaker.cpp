#include "world/effects/SimpleShaker.h"

#include "startup/definitions/SkillHooks.h"
#include "world/characters/NPC.h"
#include "world/map/MapObject.h"
#include "world/objects/FieldObjectManage.h"

namespace {
enum Report { Number = 1, Missed = 2 };
constexpr float aside = 0.12f;  // that far a blow moves him; seen from above, less can't be noticed
}  // namespace

Character& SimpleShaker::myChar() const { return *object().get<Character>(); }

void SimpleShaker::rest(float x, float y) {
  constexpr float usual = 0.18f;  // a body's own height above the ground, which our drawings have within them
  rest_ = {x, y - usual, 0};
  StopAllAct();
}
void SimpleShaker::StopAllAct() {
  nudge_.stop();
  const Ref<Character> me = object().get<Character>();
  if (me && me->_ModelSocket) me->_ModelSocket->object().setLocalPosition(rest_);
}

void SimpleShaker::ShakeMe(const Blow& blow) {
  StopAllAct();  // the next blow meets him where he belongs; what earlier ones still show goes on
  if (FieldObjectManage::find(blow.attacker)) nudge_ = start(nudge(blow.wait));
  start(land(blow));
  start(tellDamage(blow));
}
void SimpleShaker::ShakeMe_On_Miss_NotPlayer(const Blow& blow) {
  Blow missed = blow;
  missed.critical = false;
  missed.AttackInfo = nullptr;
  start(land(std::move(missed)));
}

Routine SimpleShaker::nudge(float wait) {
  co_await seconds(wait);
  myChar()._ModelSocket->object().setLocalPosition(rest_ + Vec3{-aside, 0, 0});
}

Routine SimpleShaker::land(Blow blow) {
  const Ref<Clickable> attacker = FieldObjectManage::find(blow.attacker);
  const bool mine = attacker && attacker->isMine();
  co_await seconds(blow.wait);
  if (blow.critical && mine) skillfx::shakeCamera(0.15f);
  Character::HitLook look;
  look.sound = blow.hitSound;
  look.damagedSound = blow.DamageReport != Missed;
  look.critical = blow.critical;
  look.effectNum = blow.EffNum;
  if (attacker) look.attacker = attacker->object().position();
  look.info = blow.AttackInfo;
  look.mine = mine;
  myChar().Hit(look);
  if (NPC* npc = dynamic_cast<NPC*>(&myChar()); npc && (blow.nHP != -1 || blow.damage == 0)) npc->SetHPMP_Percent();
}

Routine SimpleShaker::tellDamage(Blow blow) {
  constexpr uint32_t number = 0x7FFFFFFF;  // the top bit means something else
  co_await seconds(blow.wait);
  if (blow.DamageReport == Missed) myChar().Miss();
  if (blow.DamageReport != Number) co_return;
  const auto tell = [&](uint32_t damage, int above) {
    myChar().DamageReport(blow.critical, std::to_string(damage & number), myChar().myType,
                          {0, 0.35f * float(above), 0});
  };
  tell(blow.damage, 0);
  int above = 0;
  for (const uint32_t more : blow.AddDamage) {
    if (more == 0) continue;
    co_await seconds(blow.AddDamageWaitTime);
    tell(more, ++above);
  }
}

void SimpleShaker::WriteMessage(const std::vector<std::string>& texts, float EachTime) {
  written_ = start(write(written_, texts, EachTime));
}
Routine SimpleShaker::write(RoutineHandle last, std::vector<std::string> texts, float each) {
  if (last.running()) co_await last;  // the lines of both would run into each other
  for (const std::string& text : texts) {
    if (text.empty()) continue;
    co_await seconds(each);
    if (!MapObject::now()) co_return;  // he has left, and may come back as somebody else
    myChar().DamageReport(false, text, CharacterType::YOU);
  }
}
