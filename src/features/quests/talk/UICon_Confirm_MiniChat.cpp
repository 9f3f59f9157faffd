#include "features/quests/talk/UICon_Confirm_MiniChat.h"

#include "core/Icons.h"
#include "core/Portraits.h"
#include "engine/base/Clock.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_Confirm_MiniChat, UICon_Confirm_MiniChat, Small, UIHighst, 0)
OPENS(Confirm_MiniChat, UICon_Confirm_MiniChat, Confirm_MiniChat)

void UICon_Confirm_MiniChat::Confirm_MiniChat(const std::string& sprite, const std::string& Info, TalkPosType talkPos,
                                              float lifeTime, float delay, const std::string& audioClip) {
  Close();  // what was said before, or is still to come
  Image_NPC.sprite(UIManager::GetSprite(sprite, AtlasType::BundleIconAtlas).name);
  SetFigure("");
  words_ = Info;
  AudioClip = audioClip;
  talkPosType = talkPos;
  LifeTime = lifeTime;
  if (delay <= 0) return Open();
  callLater("MiniChat", delay, [this] { Open(); });
}

void UICon_Confirm_MiniChat::SetFigure(const std::string& name) {
  FigureCon.shown(!name.empty());
  for (auto& one : FigureCon.object().children()) one->hide();
  if (!name.empty()) UIManager::GetSpine(name, FigureCon.object(), 0, false, {});
}

void UICon_Confirm_MiniChat::fill() {
  std::erase(UIManager::list_EscapeUICon, Ref<UICon>(this));  // the back key is for what the player has opened
  stand(talkPosType);
  text_.type(words_);
  if (!AudioClip.empty()) Play_Sound(AudioClip);
}

void UICon_Confirm_MiniChat::stand(TalkPosType side) {
  side_ = side;
  Placement& place = Rect_InnerContainer.object().placement;
  place = left_;
  if (side == TalkPosType::우측중단) {
    place.anchorMin = place.anchorMax = {1, 0.5f};
    place.pivot = {1, 0};
    place.position = {-24, std::max(16.0f, 502 - object().height() / 2)};  // above the toggles on a low screen, too
  } else if (UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail) ||
             UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Cost)) {
    place.anchorMin.y = place.anchorMax.y = place.pivot.y = 0;  // what he is told about stands above
    place.position.y = 24;
  }
}
void UICon_Confirm_MiniChat::keepClear(Rect place) {
  if (!covers(place)) return;
  const TalkPosType before = side_;
  stand(before == TalkPosType::좌측중단 ? TalkPosType::우측중단 : TalkPosType::좌측중단);
  if (covers(place)) stand(before);
}
bool UICon_Confirm_MiniChat::covers(Rect place) const {
  return Rect_InnerContainer.object().screenRect().overlaps(place);
}

void UICon_Confirm_MiniChat::onFrame() {
  UIManager::breathe(FigureCon.object(), FigureCon.object().placement.position.y, text_.typing());
  if (LifeTime <= 0) return;
  LifeTime -= Clock::frameTime();
  if (LifeTime <= 0) Close();
}

void UICon_Confirm_MiniChat::Close() {
  cancelCalls("MiniChat");
  words_.clear();
  text_.clear();
  UICon::Close();
  Image_NPC.noSprite();
}
