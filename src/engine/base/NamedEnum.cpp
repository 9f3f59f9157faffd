#include "engine/base/NamedEnum.h"

#include "engine/base/TextUnits.h"

std::map<long long, std::string> namesInList(std::string_view list) {
  std::map<long long, std::string> names;
  long long next = 0;
  for (std::string_view entry : split(list, ",")) {
    const size_t equals = entry.find('=');
    if (equals != entry.npos) next = std::stoll(std::string(entry.substr(equals + 1)), nullptr, 0);
    names.emplace(next++, trimmed(entry.substr(0, equals)));
  }
  return names;
}
