#include "data/settings/TextData_Define.h"
#include "engine/media/Particles.h"
#include "support/Client.h"
#include "world/effects/Effects.h"
#include "world/effects/GOPoolManager.h"
#include "world/render/PostProcessManage.h"

namespace {
struct Effects : Client {
  static EffectEndEvent& show(const char* name, Vec3 place = {}) {
    if (EffectEndEvent* effect = GameMain::OutPoolEffect(nullptr, name, place)) return *effect;
    throw Failure(std::string(name) + " isn't shown");
  }
};
// Whoever effects belong to.
struct Owner : Component {
  std::map<int, Ref<EffectEndEvent>> its;
  std::string told;
  bool hasEffect(int key) const { return its.count(key) != 0; }
  void PoolEffect(int key, std::string_view name, std::string_view) {
    told += fmt::format("{} {} ", key, name);
    const Ref<EffectEndEvent> effect = its[key];
    its.erase(key);
    effect->PoolMe();
  }
  void link(int key, EffectEndEvent& effect) {
    its[key] = effect;
    effect.object().setParent(&object());
    effect.InitEffect(*this, key, {});
  }
};

TEST_F(Effects, EndWithTheirTimeAndAreUsedAgainAsIfNew) {
  EffectEndEvent& first = show("Eff_Hit_Blade");
  std::string told;
  first.WaitTime = 0.5f;
  first._EndEvent = [&] { told += "ends "; };
  first.OnPool.push_back([&](EffectEndEvent&) { told += "ended "; });
  advance(0.4);
  EXPECT_TRUE(first.activeSelf());
  advance(0.2);
  EXPECT_FALSE(first.activeSelf());
  EXPECT_EQ(told, "ends ended ");
  EffectEndEvent& again = show("Eff_Hit_Blade");
  EXPECT_EQ(&again, &first);
  EXPECT_GT(again.WaitTime, 0.5f);
  advance(2);
  EXPECT_EQ(told, "ends ended ") << "the last user's wishes went with him";
}

TEST_F(Effects, EndWithTheirOwnerAndStopCountingWithHim) {
  Owner& owner = SceneObject::create("Somebody").add<Owner>();
  EffectEndEvent& aura = show("Eff_Buff_1");
  aura.WaitTime = 0.5f;
  owner.link(1, aura);
  advance(0.6);
  EXPECT_EQ(owner.told, "1 Eff_Buff_1 ");
  EXPECT_FALSE(aura.activeSelf());

  EffectEndEvent& unknown = show("Eff_Buff_2");  // the owner has forgotten it
  owner.link(2, unknown);
  owner.its.clear();
  advance(1.1);
  EXPECT_FALSE(unknown.activeSelf());

  for (int i = 0; i < 500; ++i) owner.link(i, show("Eff_Buff_3"));
  EXPECT_FALSE(GameMain::EffectPoolLiveCheck());
  owner.object().destroy();
  frames(2);
  EXPECT_TRUE(GameMain::EffectPoolLiveCheck());
}

TEST_F(Effects, WhatStopsEndsWithItsLastSpark) {
  EffectEndEvent& fire = show("Eff_Awake_1");
  fire.WaitTime = 0;
  advance(3);
  EXPECT_TRUE(fire.activeSelf());
  fire.DelayPool();
  advance(0.3);
  EXPECT_TRUE(fire.activeSelf()) << "its sparks still fly";
  advance(2);
  EXPECT_FALSE(fire.activeSelf());

  SceneObject& horse = SceneObject::create("Horse");
  EffectEndEvent& unseen = show("Eff_Awake_1");
  unseen.object().setParent(&horse);
  horse.hide();
  unseen.DelayPool();
  EXPECT_FALSE(unseen.activeSelf()) << "it would begin anew with the horse's next sight";
}

TEST_F(Effects, AreFoundForAllThatTablesName) {
  for (const char* name : {"Eff_Cast_Anything", "Eff_Hit_Anything", "Eff_Fly_Anything", "Eff_Anything", "EFF_Coin",
                           "ETC_EFF_Respawn", "EFF_Quest_icon_Q03", "UI_DropItem_Legend"})
    EXPECT_TRUE(GameMain::OutPoolEffect(nullptr, name, {})) << name;
  for (int i = 0; i < 3; ++i) EXPECT_FALSE(GameMain::OutPoolEffect(nullptr, "Nothing", {}));
  EXPECT_TRUE(Log::has("no effect is known by the name Nothing"));
  PlayData::_IsEffect = 0;
  EXPECT_FALSE(GameMain::OutPoolEffect(nullptr, "EFF_LVUP", {}));
}

TEST_F(Effects, OnScreensStandWhereTheyAreWanted) {
  SceneObject& icon = SceneObject::create("Icon", UIManager::UIParent[0].get());
  icon.placement.position = {300, 100};
  EffectEndEvent* const mark = GameMain::OutPoolEffect_UI_ItemIcon_Set(2, icon, {0, 20, 0});
  ASSERT_TRUE(mark);
  frames(2);
  EXPECT_EQ(mark->object().localPosition(), (Vec3{0, 20, 0}));
  EXPECT_GT(mark->object().children().size(), 0u);
  EXPECT_FALSE(GameMain::OutPoolEffect_UI_ListItem(10, icon));
  EXPECT_FALSE(GameMain::OutPoolEffect_UI_ListItem(-1, icon));
}

TEST_F(Effects, OnAScreenThatClosesDontBeginAnewWhenItOpens) {
  SceneObject& window = SceneObject::create("Window", UIManager::UIParent[0].get());
  const auto shine = [&]() -> EffectEndEvent& { return *GameMain::OutPoolEffect_UI("UI_EFF_MakeSuccess", window); };
  EffectEndEvent& first = shine();
  window.hide();  // as a list does that is filled anew
  window.show();
  frames(2);
  EXPECT_TRUE(first.activeSelf());
  window.hide();
  advance(1);
  window.show();
  frames(2);
  EXPECT_FALSE(first.activeSelf());

  EXPECT_EQ(&shine(), &first);
  window.hide();
  advance(1);
  first.PoolMe();
  window.show();
  EXPECT_EQ(&shine(), &first);
  frames(2);
  EXPECT_TRUE(first.activeSelf()) << "it is another one's now";
}

TEST_F(Effects, OverTheWholeWorldStayBehindWithIt) {
  PostProcessManage::ChangeSideBlur(2, 0.5f);
  Scenes::define("Elsewhere", [] {});
  Scenes::loadNow("Elsewhere");
  EXPECT_FALSE(PostProcessManage::GetSideBlurCheck()) << "and who has died signs out into a grey login";
}

TEST_F(Effects, IdleOnesGoAfterAWhile) {
  const auto waiting = [] { return Scenes::find("EffectPoolManager")->children().size(); };
  show("Eff_Hit_Blade").PoolMe();
  EXPECT_EQ(waiting(), 1u);
  Scenes::findComponent<GOPoolManager>()->_destroyTime = 1;
  show("Eff_Hit_Blade").PoolMe();
  advance(66);
  EXPECT_EQ(waiting(), 0u);
}
}  // namespace
