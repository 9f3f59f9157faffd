#include "world/effects/Effects.h"

#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/media/Particles.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Authored.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Layouts.h"
#include "engine/world/Collider.h"
#include "startup/DataHolder.h"
#include "world/effects/EffectLooks.h"
#include "world/effects/GOPoolManager.h"
#include "world/effects/Strokes.h"

AUTHORED(EffectEndEvent, WaitTime)

State<int> PlayData::_IsEffect = starts(1, Life::Run);

namespace {
const Asset* templateOf(std::string_view name) {
  const Package& package = DataHolder::Instance().AssetBundle_Prefab_Effect;
  return package ? package->find(name, "template") : nullptr;
}

// "Eff_Hit_Skill_0001_Level3": the effect of the skill's first days, a little larger with each step, with more sparks.
void draw(BuildEffect look, std::string_view name, SceneObject& fresh) {
  const int steps = name.ends_with("_Level2") ? 1 : name.ends_with("_Level3") ? 2 : 0;
  fresh.name = steps > 0 ? name.substr(0, name.rfind('_')) : name;  // its colours follow from it
  look(fresh);
  fresh.name = name;
  const float larger = 1 + 0.1f * float(steps), more = 1 + 0.4f * float(steps);
  if (const Ref<Strokes> drawn = fresh.get<Strokes>())
    for (Stroke& one : drawn->strokes) one.from *= larger, one.to *= larger;
  for (Particles* one : fresh.allBelow<Particles>())
    one->burst = int(float(one->burst) * more), one->rate *= more, one->velocity *= larger;
}

// The operator's own effects come first, then ours.
bool build(std::string_view name, SceneObject& fresh) {
  const Asset* const layout = templateOf(name);
  const BuildEffect look = layout ? nullptr : effectLook(name);
  if (!layout && !look) {
    static State<std::set<std::string>> told = freshPerRun;
    if (told.emplace(name).second) Log::warning("no effect is known by the name {}", name);
    return false;
  }
  EffectEndEvent& event = fresh.add<EffectEndEvent>();
  if (layout)
    guarded("the effect " + fresh.name, [&] { Layouts::buildFrom(layout->bytes, fresh); });
  else
    draw(look, name, fresh);
  event.built();
  return true;
}

GOPoolManager& pool() {
  static State<Ref<GOPoolManager>> one = freshPerRun;
  if (!one) {
    SceneObject& object = SceneObject::create("EffectPoolManager");
    Scenes::keep(object);
    one = object.add<GOPoolManager>();
    one->build = build;
    one->MaxLive = size_t(TextDataHolder::GetTextData_Define().number("Particle_Limit", 500));
  }
  return *one;
}

EffectEndEvent* take(std::string_view name, Vec3 place, Vec3 angles, Vec3 scale, SceneObject* parent) {
  if (PlayData::_IsEffect != 1) return nullptr;
  SceneObject* const effect = pool().OutPool(name, place, angles, parent);
  if (!effect) return nullptr;
  effect->localScale = scale;
  return effect->get<EffectEndEvent>().get();
}

// What it lies on was hidden before its end: that is over, and doesn't begin anew when it shows again.
struct EndsHidden : Component {
  double since = 0;
  void onDisabled() override { since = object().activeSelf() ? Clock::gameTime() : 0; }
  void onEnabled() override {
    if (since > 0 && Clock::gameTime() > since) object().get<EffectEndEvent>()->MakeTimeOver();
  }
};

template <size_t count>
EffectEndEvent* oneOf(const char* const (&names)[count], int type, SceneObject& parent, Vec3 place) {
  return type >= 0 && size_t(type) < count ? GameMain::OutPoolEffect_UI(names[type], parent, place) : nullptr;
}
}  // namespace

EffectEndEvent* GameMain::OutPoolEffect(Clickable*, std::string_view effectName, Vec3 pos, Vec3 eulerAngles,
                                        Vec3 customscale) {
  if (effectName.empty() || effectName == "0") return nullptr;  // as tables say it
  EffectEndEvent* const effect = take(effectName, pos, eulerAngles, customscale, nullptr);
  if (effect) effect->AdjustPlane({pos.x, groundHeight(pos.x, pos.z), pos.z});
  return effect;
}

EffectEndEvent* GameMain::OutPoolEffect_UI(std::string_view effectName, SceneObject& Parent, Vec3 pos, Vec3 eulerAngles,
                                           Vec3 customscale) {
  EffectEndEvent* const effect = take(effectName, {}, eulerAngles, customscale, &Parent);
  const Vec2 middle = Parent.rect().center();
  if (!effect) return nullptr;
  effect->object().tag = LayoutGroup::overlay;
  effect->object().need<EndsHidden>();
  effect->OnPool.push_back([](EffectEndEvent& its) { its.object().get<EndsHidden>()->since = 0; });
  effect->object().setLocalPosition(pos + Vec3{middle.x, middle.y, 0});
  return effect;
}
EffectEndEvent* GameMain::OutPoolEffect_UI_ItemIcon_Set(int iType, SceneObject& Parent, Vec3 pos) {
  static const char* const names[] = {"UI_EFF_Icon_On_Check",  "UI_EFF_Icon_On_Check2", "UI_EFF_Icon_On_Select",
                                      "UI_EFF_BMEquip_Square", "UI_EFF_BMEquip_Circle", "UI_EFF_BMEquip_Zodiac",
                                      "UI_EFF_BMEquip_Dogam",  "UI_EFF_Reward_Box"};
  return oneOf(names, iType, Parent, pos);
}
EffectEndEvent* GameMain::OutPoolEffect_UI_SinmulBuff(int iType, SceneObject& Parent, Vec3 pos) {
  static const char* const names[] = {"ETC_EFF_Seige_SinsuBuff_Yellowdragon", "ETC_EFF_Seige_SinsuBuff_JuJag",
                                      "ETC_EFF_Seige_SinsuBuff_HyunMoo", "ETC_EFF_Seige_SinsuBuff_BackHoe"};
  return oneOf(names, iType, Parent, pos);
}
EffectEndEvent* GameMain::OutPoolEffect_UI_ListItem(int iType, SceneObject& Parent, Vec3 pos) {
  static const char* const names[] = {"UI_EFF_InvenSelect",      "EFF_Image_Select_Tab",  "EFF_Image_Select_ItemIcon",
                                      "UI_EFF_DogamSelect",      "EFF_Image_Select_Use",  "UI_EFF_DogamComplete",
                                      "UI_EFF_FortuneBox_White", "UI_EFF_FortuneBox_Red", "UI_EFF_FortuneBox_Green",
                                      "UI_EFF_FortuneBox_Blue"};
  return oneOf(names, iType, Parent, pos);
}

bool GameMain::EffectPoolLiveCheck() { return pool().CheckLive(); }
bool GameMain::hasEffect(std::string_view effectName) { return templateOf(effectName) || effectLook(effectName); }

// --- the life of one

void EffectEndEvent::onFrame() {
  if (WaitTime <= 0) return;
  timer += Clock::frameTime();
  if (timer >= WaitTime) end();
}

void EffectEndEvent::end() {
  if (const auto leave = std::exchange(leaveOwner_, nullptr))
    leave();
  else if (const auto told = std::exchange(_EndEvent, nullptr))
    told();
  PoolMe();  // also when its owner didn't know it any more
}

void EffectEndEvent::PoolMe() {
  if (const auto leave = std::exchange(leaveOwner_, nullptr)) leave();  // else he ends it again when it is another's
  if (!object().activeSelf()) return;                                   // it is back already
  _EndEvent = nullptr;
  WaitTime = builtTime_;
  SetPlaySpeed(1);
  pool().Pool(object());
  for (const auto& told : std::exchange(OnPool, {})) told(*this);
}

void EffectEndEvent::Stop() {
  for (Particles* one : object().allBelow<Particles>()) one->stop(false);
  if (const Ref<Strokes> drawn = object().get<Strokes>()) drawn->stop();
}
void EffectEndEvent::DelayPool() { activeInScene() ? void(start(endWithParticles())) : end(); }
Routine EffectEndEvent::endWithParticles() {
  Stop();
  const auto gone = [this] {
    for (Particles* one : object().allBelow<Particles>())
      if (one->anyAlive(false)) return false;
    const Ref<Strokes> drawn = object().get<Strokes>();
    return !drawn || drawn->over();
  };
  co_await until(gone);
  end();
}

void EffectEndEvent::SetPlaySpeed(float speed) {
  for (Particles* one : object().allBelow<Particles>()) one->speed = speed;
  if (const Ref<Strokes> drawn = object().get<Strokes>()) drawn->speed = speed;
}
void EffectEndEvent::EndTime(float seconds) {
  if (const Ref<Strokes> drawn = object().get<Strokes>(); drawn && seconds > 0) drawn->speed = 1 / seconds;
}
