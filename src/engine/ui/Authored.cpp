#include "engine/ui/Authored.h"

#include <nlohmann/json.hpp>

#include "engine/base/Log.h"
#include "engine/ui/Kit.h"

namespace {
std::map<std::string, Authored::Add, std::less<>>& known() {
  static auto* all = new std::map<std::string, Authored::Add, std::less<>>;
  return *all;
}

template <class T>
void take(const Authored::Values& values, const char* field, T& out) {
  if (const auto given = values.find(field); given != values.end()) out = given->template get<T>();
}
template <class Vector>
void takeNumbers(const Authored::Values& values, const char* field, Vector& out) {
  std::vector<float> numbers;
  take(values, field, numbers);
  float* const parts[] = {&out.x, &out.y};
  for (size_t i = 0; i < std::min(numbers.size(), std::size(parts)); ++i) *parts[i] = numbers[i];
  if constexpr (requires { out.z; })
    if (numbers.size() > 2) out.z = numbers[2];
}
}  // namespace

Authored::Definition::Definition(const char* name, Add add) { known()[name] = add; }

// They begin with all their values: whoever starts when he is shown is shown afterwards.
void Authored::add(SceneObject& object, const Values& components) {
  const bool shown = object.activeSelf();
  object.hide();
  for (const auto& [name, values] : components.items()) {
    const auto kind = known().find(name);
    if (kind == known().end())
      Log::warning("{}: no component is called {}", object.name, name);
    else
      guarded(name + " on " + object.name, [&] { kind->second(object, values); });
  }
  object.setActive(shown);
}

void Authored::read(const Values& values, const char* field, bool& out) { take(values, field, out); }
void Authored::read(const Values& values, const char* field, int& out) { take(values, field, out); }
void Authored::read(const Values& values, const char* field, float& out) { take(values, field, out); }
void Authored::read(const Values& values, const char* field, std::string& out) { take(values, field, out); }
void Authored::read(const Values& values, const char* field, Vec2& out) { takeNumbers(values, field, out); }
void Authored::read(const Values& values, const char* field, Vec3& out) { takeNumbers(values, field, out); }
void Authored::read(const Values& values, const char* field, Color& out) {
  if (const auto given = values.find(field); given != values.end() && !Color::parse(Kit::colorOf(*given), out))
    Log::warning("no such colour for {}", field);
}
