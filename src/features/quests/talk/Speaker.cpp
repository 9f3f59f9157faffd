// Who speaks: his voice, his name, his picture.
#include "core/Icons.h"
#include "core/Player.h"
#include "core/Portraits.h"
#include "data/quests/TextData_NPCTalkInfo.h"
#include "engine/base/Clock.h"
#include "engine/ui/Canvas.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "world/sound/SoundService.h"

namespace {
enum Portrait { Player = 1, Figure = 2 };  // else a picture

bool playerSpeaks(const _TextData_NPCTalkInfo& talk) { return talk.iNPCTalk_Type == Player && player::isHere(); }
}  // namespace

// The player's own lines are spoken by his job and sex.
void NpcTalkUIContainer::hearVoice(const _TextData_NPCTalkInfo& talk) {
  static constexpr const char* jobs[] = {"", "Swordsman", "Archer", "Magician", "Monk", "Doctor"};
  std::string clip = talk.strNPCTalk_VoiceClip;
  if (clip == "0") return;
  if (playerSpeaks(talk)) {
    const auto job = size_t(player::job());
    clip += job < std::size(jobs) ? jobs[job] : "";
    clip += player::isWoman() ? "_W" : "_M";
  }
  GameMain::PlayVoice(clip);
}

void NpcTalkUIContainer::showSpeaker(const _TextData_NPCTalkInfo& talk) {
  const bool me = playerSpeaks(talk);
  const bool figure = me || talk.iNPCTalk_Type == Figure;
  Text_NpcName = me ? player::name() : talk.strNPCTalk_Name;
  FigureContainer.shown(figure);
  Image_PictureChar.shown(!figure && talk.strNPCTalk_FileName != "0");
  if (figure)
    showFigure(me ? UIManager::GetCharSpineName(CharacterType::YOU, 0) + "(T)" : talk.strNPCTalk_FileName);
  else
    Image_PictureChar.sprite(UIManager::GetSprite(talk.strNPCTalk_FileName, AtlasType::PictureUIAtlas).name);
}

// Each figure is loaded once.
void NpcTalkUIContainer::showFigure(const std::string& name) {
  figure_ = name;
  for (auto& one : FigureContainer.object().children()) one->setActive(one->name == name);
  if (FigureContainer.object().child(name)) return;
  UIManager::GetSpine(name, FigureContainer.object(), 0, false,
                      [this](const std::string& loaded, SceneObject& figure) { figure.setActive(loaded == figure_); });
}

void NpcTalkUIContainer::fade(float from, float to, double time) {
  fade_.stop();
  fade_ = tween(object(), from, to, time, [this](float alpha) {
    FigureContainer.alpha(alpha);
    Image_PictureChar.alpha(alpha);
  });
}

// On low screens the words cover more of him than his head.
void NpcTalkUIContainer::onFrame() {
  constexpr float drawnFor = 1080;
  constexpr double atLeast = 1.6;  // also few words take him a while
  const float missing = std::max(0.0f, drawnFor - object().height());
  const bool speaks = text_.typing() || Clock::gameTime() < spokeAt_ + atLeast;
  UIManager::breathe(FigureContainer.object(), figureHome_ - 1.1f * missing, speaks);
}
