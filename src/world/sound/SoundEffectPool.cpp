#include "world/sound/SoundEffectPool.h"

#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "engine/base/Lists.h"
#include "ui/framework/UIManager.h"

namespace {
struct Stage {
  enum_UICon screen;
  const char* part;  // that has to show; none: the screen itself
  std::vector<std::string_view> heard;
};
const Stage stages[] = {
    {enum_UICon::UICon_Upgrade,
     "ItemUpgradeTry",
     {"Sound_Hammer", "Sound_Rein_Success", "Sound_Rein_Fail", "Sound_UI_Open", "Sound_UI_Click"}},
    {enum_UICon::UICon_Gacha,
     nullptr,
     {"Sound_Gacha_Final", "Sound_Gacha_Reward", "Sound_Gacha_Reward_Final", "Sound_UI_Open", "Sound_UI_Click"}}};

bool shows(const Stage& stage) {
  const Ref<UICon>* screen = UIManager::dic_UICon.find(stage.screen);
  if (!screen || !*screen) return false;
  const Ref<SceneObject> shown = stage.part ? (*screen)->object().descendant(stage.part) : &(*screen)->object();
  return shown && shown->activeInScene();
}
}  // namespace

float nearness(Vec3 place) {
  constexpr float near = 8, far = 32;
  const FieldCharacter* me = field::GetMyPC();
  return me ? clamp01((far - distance(place, me->center())) / (far - near)) : 1;
}

bool stageSilences(std::string_view clip) {
  for (const Stage& stage : stages)
    if (shows(stage)) return !holds(stage.heard, clip);
  return false;
}

void SoundEffectPool::PlaySoundClip(const Clip& clip, std::optional<Vec3> place, float volume) {
  if (place) volume *= nearness(*place);
  // Silence takes no source from those that can be heard.
  const bool silent = volume <= 0 || clip->missing || Sounds::paused() || stageSilences(clip->name);
  if (silent) return Sounds::notePlayed(clip->name);
  // What comes many times in one moment is heard once: together they would only be too loud.
  constexpr float moment = 0.03f;
  for (const Ref<AudioSource>& one : soundPool)
    if (one->playing() && one->clip() == clip && one->time() < moment) {
      one->setVolume(std::max(one->volume(), volume));
      return Sounds::notePlayed(clip->name);
    }
  while (soundPool.size() < poolSize) soundPool.push_back(object().add<AudioSource>());
  for (const Ref<AudioSource>& one : soundPool) {
    if (one->playing()) continue;
    one->setClip(clip);
    one->setVolume(volume);
    return one->play();
  }
}
