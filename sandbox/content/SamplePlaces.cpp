#include "sandbox/content/SamplePlaces.h"

#include <algorithm>

#include "engine/services/Files.h"
#include "engine/services/Folders.h"

const std::vector<SamplePlace>& samplePlaces() {
  constexpr int cave = 1003;
  const auto dungeon = [](int index, const char* name, int type, int pvp = 1) {
    return SamplePlace{index, name, {name}, "BGM_Cave", type, pvp, false, cave};
  };
  static const std::vector<SamplePlace> all{{1001, "한양", {"한양"}, "BGM_Town", 0, 0, true},
                                            {1002, "북한산", {"산기슭", "구름골"}, "BGM_Field", 0, 1},
                                            {1003, "도깨비 동굴", {"도깨비 동굴"}, "BGM_Cave", 0, 2},
                                            {1004, "남한산성", {"남한산성"}, "BGM_Field", 3, 1},
                                            {902, "남한산성 안뜰", {"안뜰"}, "BGM_Field", 0, 0, false, 1004},
                                            dungeon(1011, "동굴 깊은 곳", 1),
                                            dungeon(1012, "대장의 방", 1),
                                            dungeon(1013, "봉화터", 13),
                                            dungeon(1014, "무법자의 골짜기", 14, 2),
                                            dungeon(1015, "토벌 지역", 15),
                                            dungeon(1016, "허수아비 마당", 16),
                                            dungeon(1017, "수련동굴", 5),
                                            dungeon(1018, "일일 던전", 1),
                                            dungeon(1019, "정벌 지역", 6),
                                            dungeon(1020, "보스 지역", 9),
                                            dungeon(1021, "산성 지하", 18),
                                            dungeon(1022, "문파 토벌 지역", 10),
                                            dungeon(1023, "쟁탈전 마당", 11),
                                            dungeon(1024, "문파의 동굴", 1)};
  return all;
}

int groundOf(int map) {
  for (const SamplePlace& place : samplePlaces())
    if (place.index == map && place.ground) return place.ground;
  return map;
}
bool isOpenCountry(int map) {
  return std::any_of(samplePlaces().begin(), samplePlaces().end(), [map](const SamplePlace& place) {
    return place.index == map && place.type == 0 && place.ground == 0;
  });
}
bool meetsOtherServers(int map) {
  constexpr int contest = 11;
  return std::ranges::any_of(samplePlaces(),
                             [map](const SamplePlace& one) { return one.index == map && one.type == contest; });
}
bool isSeenFromAfar(int map) {
  constexpr int raid = 15;
  return std::ranges::any_of(samplePlaces(),
                             [map](const SamplePlace& one) { return one.index == map && one.type == raid; });
}
std::string planOf(int map) {
  std::string plan =
      Files::read(fmt::format("{}/sandbox/content/maps/Map_{:04}_Object.json", Folders::project(), groundOf(map)))
          .value_or("{}");
  constexpr std::string_view gate = "OutWarp";
  for (size_t at = 0; !isOpenCountry(map) && (at = plan.find(gate, at)) != plan.npos;)
    plan.replace(at, gate.size(), "Shut");
  return plan;
}
