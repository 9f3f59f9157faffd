#include "core/PlayerState.h"
#include "core/Settings.h"
#include "engine/Engine.h"
#include "net/packets/Settings.h"
#include "support/Client.h"
#include "support/Sounds.h"
#include "ui/framework/UIManager.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundComponents.h"
#include "world/sound/SoundService.h"
#include "world/sound/UISoundManager.h"

namespace {
constexpr uint32_t channels = 0x00C9C9C9, others = 0x0001C9C9;  // all on, at 100; 60 frames

struct Sound : Client {
  Sound() {
    Sounds::addPackage(soundPackage({{"BGM_Town", 60},
                                     {"BGM_Cave", 60},
                                     {"Sound_UI_Open", 1},
                                     {"Sound_UI_Confirm", 1},
                                     {"Sound_UI_Click", 1},
                                     {"Sound_Skill", 1},
                                     {"Voice", 2},
                                     {"Horn", 2}}));
    settings(channels, others);
  }
  ~Sound() override { Sounds::forgetAll(); }
  void settings(uint32_t word5, uint32_t word7) {
    SP_Setting all;
    all.dwSettings[5] = word5;
    all.dwSettings[7] = word7;
    receive(all);
  }
};

TEST_F(Sound, MusicFadesIntoTheNextAndFollowsThePlayersWish) {
  GameMain::BGMProcess("BGM_Town", true);
  EXPECT_FLOAT_EQ(loudness("BGM_Town"), 0.5f);
  GameMain::BGMProcess("BGM_Cave", false);
  advance(0.5);
  EXPECT_NEAR(loudness("BGM_Town"), 0.25f, 0.02f);
  GameMain::BGMProcess("BGM_Cave", false);  // asked for again on the way
  advance(0.7);
  EXPECT_EQ(loudness("BGM_Town"), 0);
  advance(1);
  EXPECT_GT(loudness("BGM_Cave"), 0.1f);
  settings(channels & ~1u, others);  // switched off while it grows
  advance(2);
  EXPECT_EQ(loudness("BGM_Cave"), 0);
  settings(channels, others);
  EXPECT_FLOAT_EQ(loudness("BGM_Cave"), 0.5f);
  GameMain::BGMProcess("BGM_Nowhere", false);
  EXPECT_EQ(loudness("BGM_Cave"), 0) << "an unknown one ends the music";
}

TEST_F(Sound, MusicIsPlayedByItsTitleWhenTheOldOneHasFaded) {
  SoundManage& player = SceneObject::create("Music").add<SoundManage>();
  player.bgmSounds = {{"town", "BGM_Town"}, {"cave", "BGM_Cave"}};
  player.SetBGM("town", true, false);
  EXPECT_EQ(loudness("BGM_Town"), 1);
  player.SetBGM("cave", true, true);
  advance(0.5);
  EXPECT_NEAR(loudness("BGM_Town"), 0.5f, 0.05f);
  advance(0.6);
  EXPECT_EQ(loudness("BGM_Cave"), 1);
  player.StopBGM(false);
  EXPECT_EQ(loudness("BGM_Cave"), 0);
}

TEST_F(Sound, ABattlesMusicComesBackAfterADraw) {
  GameMain::BGMProcess("BGM_Cave", true);
  for (int draws = 0; draws < 2; ++draws) {
    GameMain::interruptMusic("BGM_Town");
    EXPECT_FLOAT_EQ(loudness("BGM_Town"), 0.5f);
    GameMain::StopBGM();  // it has a result
  }
  GameMain::resumeMusic();
  advance(3);
  EXPECT_FLOAT_EQ(loudness("BGM_Cave"), 0.5f);

  GameMain::interruptMusic("BGM_Cave");
  GameMain::BGMProcess("BGM_Town", true);  // he has come elsewhere meanwhile
  GameMain::resumeMusic();
  advance(3);
  EXPECT_FLOAT_EQ(loudness("BGM_Town"), 0.5f);
}

TEST_F(Sound, AFullWindowLowersTheWorldButNotItself) {
  GameMain::BGMProcess("BGM_Town", true);
  GameMain::UIOpenSoundControl(true);
  frames(2);
  EXPECT_FLOAT_EQ(loudness("BGM_Town"), 0.15f);
  GameMain::SoundEffect("Sound_UI_Open", false, true);
  GameMain::SoundEffect("Sound_Skill", Vec3{});
  EXPECT_FLOAT_EQ(loudness("Sound_UI_Open"), 1);
  EXPECT_FLOAT_EQ(loudness("Sound_Skill"), 0.3f);
  GameMain::UIOpenSoundControl(false);
  frames(2);
  EXPECT_FLOAT_EQ(loudness("BGM_Town"), 0.5f);
}

TEST_F(Sound, InACrowdSilentSoundsTakeNoneFromThoseThatAreHeard) {
  settings(channels, others & ~1u);  // others are silent
  for (int i = 0; i < 20; ++i) GameMain::SoundEffect("Sound_Skill", Vec3{}, {.others = true});
  for (int i = 0; i < 20; ++i) GameMain::SoundEffect("Sound_Missing", false, false);
  for (int i = 0; i < 30; ++i) GameMain::SoundEffect("Horn", false, true), advance(0.05);
  EXPECT_FLOAT_EQ(loudness("Horn"), 24);
  GameMain::SoundEffect("Sound_UI_Click", false, true);
  EXPECT_EQ(loudness("Sound_UI_Click"), 0) << "none gives way to another";
  advance(1);
  GameMain::SoundEffect("Sound_UI_Click", false, true);
  EXPECT_FLOAT_EQ(loudness("Sound_UI_Click"), 1);
}

TEST_F(Sound, ManyOfAKindAtOnceAreAsLoudAsTheLoudestOfThem) {
  settings(channels, 0x0001C900 | 1 | 50 << 1);  // others at half
  for (const bool others : {true, false, true}) GameMain::SoundEffect("Sound_Skill", Vec3{}, {.others = others});
  EXPECT_FLOAT_EQ(loudness("Sound_Skill"), 1);
}

TEST_F(Sound, ADelayedSoundKeepsItsOwnVolume) {
  settings(channels, 0x0001C900 | 1 | 50 << 1);  // others at half
  GameMain::SoundEffect("Sound_Skill", Vec3{}, {.others = true, .delay = 0.3f});
  GameMain::SoundEffect("Sound_UI_Click", 0.2f, true);
  EXPECT_EQ(loudness("Sound_UI_Click"), 0);
  advance(0.4);
  EXPECT_FLOAT_EQ(loudness("Sound_UI_Click"), 1);
  EXPECT_FLOAT_EQ(loudness("Sound_Skill"), 0.5f);
}

TEST_F(Sound, AnAlarmNeverInterruptsAVoice) {
  GameMain::PlayVoice("Voice");
  GameMain::PlayVoice_Alarm("Horn");
  EXPECT_FLOAT_EQ(loudness("Voice"), 1);
  EXPECT_EQ(loudness("Horn"), 0);
  GameMain::PlayVoice("Horn");
  EXPECT_EQ(loudness("Voice"), 0);
  EXPECT_FLOAT_EQ(loudness("Horn"), 1);
  GameMain::StropVoice();
  GameMain::PlayVoice_Alarm("Voice");
  EXPECT_FLOAT_EQ(loudness("Voice"), 1);
}

TEST_F(Sound, ASleepingScreenIsSilentButForAlarms) {
  Sounds::pause(true);
  for (int i = 0; i < 20; ++i) GameMain::SoundEffect("Sound_Skill", Vec3{});
  GameMain::PlayVoice("Voice");
  EXPECT_EQ(loudness("Voice"), 0);
  for (int attack = 0; attack < 2; ++attack) {
    GameMain::PlayVoice_Alarm("Horn");
    EXPECT_FLOAT_EQ(loudness("Horn"), 1);
    advance(2.1);
    EXPECT_EQ(loudness("Horn"), 0);
  }
  Sounds::pause(false);
  EXPECT_EQ(loudness("Sound_Skill"), 0) << "what he slept through";
}

TEST_F(Sound, TheDrawIsHeardAlone) {
  UICon& draw = SceneObject::create("Draw").add<UICon>();
  UIManager::dic_UICon[enum_UICon::UICon_Gacha] = draw;
  SceneObject& brook = SceneObject::create("Brook");
  brook.hide();
  Object_SoundPlay& water = brook.add<Object_SoundPlay>();
  water._AudioSource = brook.add<AudioSource>();
  water._PlayType = Object_SoundPlay::PlayType::LOOP;
  water._AudioName = "BGM_Cave";
  brook.show();
  EXPECT_EQ(loudness("BGM_Cave"), 0);
  GameMain::SoundEffect("Sound_UI_Confirm", false, true);
  GameMain::SoundEffect("Sound_UI_Click", false, true);
  EXPECT_EQ(loudness("Sound_UI_Confirm"), 0);
  EXPECT_FLOAT_EQ(loudness("Sound_UI_Click"), 1);
  draw.hide();
  GameMain::SetVolume();
  EXPECT_FLOAT_EQ(loudness("BGM_Cave"), 1) << "the brook wasn't stopped";
}

TEST_F(Sound, EachKindOfEventHasItsSound) {
  Sounds::forgetPlayed();
  for (int type = 0; type <= int(SoundType::공성_종료); ++type) UISoundManager::StartSound(SoundType(type));
  EXPECT_EQ(Sounds::played().size(), 29u);
  UISoundManager::Start_ArraySound(SoundType(77), SoundType::버튼클릭, 0.1f);
  advance(0.2);
  EXPECT_EQ(Sounds::played().size(), 29u);
  EXPECT_TRUE(Log::has("존재하지 않는 타입입니다."));
}

struct Settings : Client {};

TEST_F(Settings, ComeWithTheCharacterAndActAtOnce) {
  UIManager::UILock_On(UILock::SaveSetting);
  SP_Setting all;
  all.dwSettings[0] = 1u << 29 | 70 << 4;
  all.dwSettings[7] = 1u << 16;
  receive(all);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_TRUE(GameMain::bSystemMsg);
  EXPECT_EQ(Setting::HpPotionPercent, 70u);
  EXPECT_EQ(Engine::frameRate, 60);
  Setting::Camera_FPS.set(0);
  EXPECT_EQ(Engine::frameRate, 30);
  Setting::AutoBattleRange.set(7);  // too large for its bits
  EXPECT_EQ(Setting::AutoBattleRange, 3u);
  EXPECT_EQ(Setting::HpPotion, 0u);
  EXPECT_EQ(Setting::HpPotionPercent, 70u);
}
}  // namespace
