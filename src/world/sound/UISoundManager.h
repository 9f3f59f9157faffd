#pragma once
#include "engine/base/NamedEnum.h"

// Sounds of the interface by what happens.
NAMED_ENUM(SoundType, int, 자동사용 = 0, 퀵슬롯내릴때 = 1, 퀵슬롯올릴때 = 2, 캐릭터변경시 = 3, 게임시작화면나올때 = 4,
           캐릭터선택창입장 = 5, 버튼클릭 = 6, 내_스텟오를때 = 7, 내_스텟내려갈때 = 8, 강화_시도 = 9, 강화_성공 = 10,
           강화_유지 = 11, 강화_하향 = 12, 강화_파괴 = 13, 세공_시도 = 14, 세공_결과 = 15, 속성_시도 = 16,
           속성_성공 = 17, 속성_유지 = 18, 속성_하향 = 19, 문파성_클릭 = 20, 공성_선포_1 = 21, 공성_선포_2 = 22,
           공성_선포취소 = 23, 공성_필드입장 = 24, 공성_메세지_승리 = 25, 공성_메세지_무승부 = 26,
           공성_메세지_패배 = 27, 공성_종료 = 28)

namespace UISoundManager {
void StartSound(SoundType soundType);
void Start_ArraySound(SoundType FirstSoundType, SoundType LastSoundType,
                      float iDelay);  // the last so many seconds later
}  // namespace UISoundManager
