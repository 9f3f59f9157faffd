#include "data/books/TextData_DogamInfo.h"

#include "data/TableRegistry.h"

EMPTY_TABLE(TextData_DogamInfo, GetTextData_DogamInfo)

std::string TextData_DogamInfo::GetDogamEffString(int eff, int var) const {
  struct Caption {
    const char* text;
    bool percent;
  };
  static const std::map<int, Caption> captions = {
      {5, {"근거리공격력 +", false}}, {6, {"원거리공격력 +", false}}, {7, {"도술공격력 +", false}},
      {8, {"근거리방어력 +", false}}, {9, {"도술방어력 +", false}}, {10, {"체력 +", false}}, {11, {"도력 +", false}},
      {12, {"체력 회복제 효율 증가 +", false}}, {13, {"도력 회복제 효율 증가 +", false}}, {14, {"지혜 +", false}},
      {15, {"대미지 감소 +", false}}, {16, {"대미지 증가 +", false}}, {17, {"가방 무게 증가 +", false}},
      {18, {"소모도력 감소 +", false}}, {19, {"스킬대미지 증가 +", false}}, {20, {"근거리방어력 무시 +", false}},
      {21, {"도술방어력 무시 +", false}}, {22, {"용맹 +", false}}, {23, {"신속 +", false}}, {24, {"심력 +", false}},
      {25, {"총명 +", false}}, {26, {"매력 +", false}}, {27, {"원거리방어력 +", false}},
      {28, {"원거리방어력 무시+", false}}, {51, {"근거리공격력 +", true}}, {52, {"원거리공격력 +", true}},
      {53, {"도술공격력 +", true}}, {54, {"근거리방어력 +", true}}, {55, {"도술방어력 +", true}},
      {56, {"체력 +", true}}, {57, {"도력 +", true}}, {58, {"체력 회복제 효율 증가 +", true}},
      {59, {"도력 회복제 효율 증가 +", true}}, {60, {"대미지 증가 +", true}}, {61, {"대미지 감소 +", true}},
      {62, {"공격속도 +", true}}, {63, {"회피율 +", true}}, {64, {"경험치획득량 +", true}}, {65, {"지혜 +", true}},
      {66, {"엽전획득량 증가 +", true}}, {67, {"소모도력 감소 +", true}}, {68, {"태조의 가호 소모 감소 +", true}},
      {69, {"워프비용 감소 +", true}}, {70, {"일격필살 확률증가 +", true}}, {75, {"스킬대미지 증가 +", true}},
      {76, {"근거리방어력 무시 +", true}}, {77, {"도술방어력 무시 +", true}}, {78, {"이동속도 +", true}},
      {79, {"용맹 +", true}}, {80, {"신속 +", true}}, {81, {"심력 +", true}}, {82, {"총명 +", true}},
      {83, {"매력 +", true}}, {84, {"원거리방어력 +", true}}, {85, {"원거리방어력 무시+", true}},
      {101, {"강화 수치 +1", false}}, {102, {"강화 수치 +1~+2", false}}, {103, {"공격 스킬레벨 증가 +", false}},
      {104, {"버프 스킬레벨 증가 +", false}}, {105, {"스킬 딜레이 감소 +", false}},
      {106, {"디버프 스킬레벨 증가 +", false}}, {107, {"패시브 스킬레벨 증가 +", false}},
      {151, {"태조의 가호 상자 +", false}}, {201, {"팔괘석 획득 +", false}}, {202, {"패키지 아이템 획득 +", false}},
      {203, {"캐릭터 슬롯 추가 +", false}}, {204, {"스탯 초기화 +", false}}, {205, {"스킬 초기화 +", false}},
      {206, {"엽전 교환권 +", false}}, {207, {"다이아 교환권 +", false}}};
  const auto caption = captions.find(eff);
  if (caption == captions.end()) return {};
  return fmt::format("{}{}{}", caption->second.text, var, caption->second.percent ? "%" : "");
}
