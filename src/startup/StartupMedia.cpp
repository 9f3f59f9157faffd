// Music and films of the start-up.
#include "core/Settings.h"
#include "engine/media/AudioSource.h"
#include "engine/media/Video.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Preferences.h"
#include "startup/FlowHooks.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"

void SceneProcess::UpdateAndLogin_AudioPlay(bool bPlay) {
  if (!UpdateAndLogin_AudioSource) return;
  AudioSource& source = *UpdateAndLogin_AudioSource;
  if (!bPlay || Scenes::active() != "Vovadu_Update") return source.setClip("");
  if (!source.clip()) source.setClip(UpdateClip);  // stopped for a film
  if (source.clip()) {
    UpdateClip = source.clip()->name;
    source.play();
  }
  SetAudioVolume();
}

void SceneProcess::SetAudioVolume() {
  if (!flow::hubStands()) {
    fLoadingVolume = Preferences::has("fVolum_0") ? float(Preferences::number("fVolum_0")) / 100 : 0.5f;
    if (Preferences::number("VolOnOff_0") == 1) fLoadingVolume = 0;
  } else if (GameMain::settingsReceived) {
    const int volume = int(Setting::MusicVolume);
    Preferences::set("fVolum_0", volume);
    fLoadingVolume = float(volume) / 100;
  }
  fLoadingVolume = clamp01(fLoadingVolume);
  if (UpdateAndLogin_AudioSource) UpdateAndLogin_AudioSource->setVolume(fLoadingVolume * 0.5f);
}

// --- the opening film

Routine SceneProcess::OpeningVideo() {
  OpeningVideoSkipBtn->show();
  if (Preferences::number("Appsflyer_FirstOpen") == 0) Preferences::set("Appsflyer_FirstOpen", 1);
  if (_bVideoSkip) co_return;
  Preferences::set("OpeningVideoViewingCount", Preferences::number("OpeningVideoViewingCount") + 1);
  OpeningVideoCon->show();
  Video& film = *OpeningVideoPlayer;
  film.play();
  applySoundChoice(film);
  const auto over = [&film] { return !film.underway(); };
  co_await until(over);
  _bVideoSkip = true;
}

void SceneProcess::OpeningVideo_End() {
  videoCoroutine.stop();
  videoCoroutine.reset();
  _bVideoSkip = true;
  if (OpeningVideoPlayer) OpeningVideoPlayer->stop();
  for (const Ref<SceneObject>* part : {&OpeningVideoCon, &OpeningVideoSkipBtn, &_VideoMuteObj})
    if (*part) (*part)->hide();
}

// Only once in a run, and only when the content has a film.
Routine SceneProcess::showOpeningVideo() {
  LoadingUIManager& screen = *_LoadingUIManager;
  screen.object().show();
  OpeningVideoCon = screen.OpeningVideoCon.object();
  OpeningVideoSkipBtn = screen.OpeningVideoSkipBtn.object();
  OpeningVideoPlayer = OpeningVideoCon->descendant("OpeningVideoPlayer")->get<Video>();
  screen.OpeningVideoSkipBtn.onClick([this] { OpeningVideo_End(); });
  co_await seconds(0.5);
  if (!OpeningVideoPlayer->clip.empty()) {
    screen.ProgressBg->hide();
    UpdateAndLogin_AudioPlay(false);
    videoCoroutine = start(OpeningVideo());
    const auto over = [this] { return _bVideoSkip || !videoCoroutine.running(); };
    co_await until(over);
  }
  OpeningVideo_End();
}

// --- the film of a large download

void SceneProcess::PlayBundleVideo() {
  if (!BundleVideoPlayer || BundleVideoPlayer->clip.empty()) return;
  LoadingImagesUIParent.hide();
  Video& film = *BundleVideoPlayer;
  film.show();
  film.play();
  applySoundChoice(film);
}
void SceneProcess::StopBundleVideo() {
  LoadingImagesUIParent.show();
  if (BundleVideoPlayer) BundleVideoPlayer->hide();
  if (_VideoMuteObj) _VideoMuteObj->hide();
}

// --- their sound

void SceneProcess::showSoundSwitch() {
  if (!_VideoMuteObj) return;
  _VideoMuteObj->show();
  const auto& icons = _VideoMuteObj->children();
  if (icons.size() < 2) return;
  icons[0]->setActive(!_bVideoMute);
  icons[1]->setActive(_bVideoMute);
}
void SceneProcess::applySoundChoice(Video& video) {
  _bVideoMute = Preferences::number("VideoMute", 1) == 0;
  video.volume = _bVideoMute ? 0 : fLoadingVolume;
  showSoundSwitch();
}
void SceneProcess::ClickBundleVideoSoundOnOff() {
  _bVideoMute = !_bVideoMute;
  for (const Ref<Video>& film : {OpeningVideoPlayer, BundleVideoPlayer})
    if (film) film->volume = _bVideoMute ? 0 : fLoadingVolume;
  showSoundSwitch();
  Preferences::set("VideoMute", int(!_bVideoMute));
}
