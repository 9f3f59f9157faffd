#include "features/tutorial/TutorialInfo.h"

#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"

void TutorialInfo::fields(RecordReader& r) {
  r("tutorialType", tutorialType), r("bUseQuestAccept", bUseQuestAccept), r("Parent_UICon", Parent_UICon);
  r("FindName", FindName), r("NPCIndex", NPCIndex), r("X", X), r("Y", Y);
  r("JobTypeAndItemIndex", JobTypeAndItemIndex), r("PublicItemIndex", PublicItemIndex);
  r("UseFade", UseFade), r("isSquare", isSquare), r("arrowDirType", arrowDirType);
  r("JobTypeTalk", JobTypeTalk), r("TalkActive", TalkActive), r("TalkUnActive", TalkUnActive);
  r("talkNpcName", talkNpcName), r("talkPosType", talkPosType);
  r("LifeTime", LifeTime), r("TalkDelay", TalkDelay), r("TalkAudioClip", TalkAudioClip), r("fShowTime", fShowTime);
  if (talkPosType != TalkPosType::우측중단) talkPosType = TalkPosType::좌측중단;
}

int TutorialInfo::index() const {
  return JobTypeAndItemIndex.empty() ? PublicItemIndex : JobTypeAndItemIndex.get(int(player::job()));
}

std::string TutorialInfo::talk() const {
  if (!TalkActive || TalkUnActive) return "";
  constexpr std::string_view place = "/아이템/";
  std::string words = JobTypeTalk.get(int(player::job()));
  const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().find(index());
  for (size_t at; item && (at = words.find(place)) != std::string::npos;)
    words.replace(at, place.size(), item->GetName(false));
  return words;
}
