#include "engine/ui/LayoutWords.h"

#include <nlohmann/json.hpp>

#include "engine/base/Lists.h"
#include "engine/base/TextUnits.h"

namespace {
using Json = nlohmann::json;
using Names = std::set<std::string, std::less<>>;

// Each field with the words that it takes; empty: whatever is said.
using Fields = std::map<std::string_view, std::string_view>;
const Fields& nodeFields() {
  static const Fields all{{"name", ""},
                          {"kind", "group text button toggle slider input dropdown scroll"},
                          {"anchor", "top bottom left right center middle wide tall stretch"},
                          {"at", ""},
                          {"pivot", ""},
                          {"fit", "width height"},
                          {"text", ""},
                          {"key", ""},
                          {"size", ""},
                          {"color", ""},
                          {"align", "left center right"},
                          {"valign", "top middle bottom"},
                          {"bold", ""},
                          {"title", ""},
                          {"wrap", ""},
                          {"ellipsis", ""},
                          {"rich", ""},
                          {"shadow", ""},
                          {"outline", ""},
                          {"lineSpacing", ""},
                          {"shrinkTo", ""},
                          {"look", ""},
                          {"sprite", ""},
                          {"keepShape", ""},
                          {"tint", ""},
                          {"fill", ""},
                          {"fillFrom", "left right bottom top radial"},
                          {"alpha", ""},
                          {"touch", ""},
                          {"touchFrom", ""},
                          {"reach", ""},
                          {"clips", ""},
                          {"click", ""},
                          {"placeholder", ""},
                          {"limit", ""},
                          {"password", ""},
                          {"digits", ""},
                          {"range", ""},
                          {"whole", ""},
                          {"value", ""},
                          {"horizontal", ""},
                          {"vertical", ""},
                          {"shown", ""},
                          {"repeat", ""},
                          {"step", ""},
                          {"i", ""},
                          {"stack", ""},
                          {"children", ""},
                          {"components", ""},
                          {"use", ""},
                          {"if", ""},
                          {"pieces", ""}};
  return all;
}
const Fields& stackFields() {
  static const Fields all{{"kind", "vertical horizontal grid flow"},
                          {"spacing", ""},
                          {"padding", ""},
                          {"cell", ""},
                          {"align", ""},
                          {"columns", ""},
                          {"stretch", ""},
                          {"fitWidth", ""},
                          {"fitHeight", ""}};
  return all;
}

// All "{field}" and "if": "field" in it.
void collect(const Json& json, Names& asked) {
  if (json.is_string()) {
    const std::string& text = json.get_ref<const std::string&>();
    for (size_t from = text.find('{'); from != text.npos; from = text.find('{', from + 1))
      asked.insert(text.substr(from + 1, text.find('}', from) - from - 1));
  }
  if (json.is_object() && json.contains("if") && json["if"].is_string()) asked.insert(json["if"].get<std::string>());
  if (json.is_structured())
    for (const Json& part : json) collect(part, asked);
}

Names& askedByKit() {
  static auto* one = new Names;
  return *one;
}

struct Check {
  std::string_view layout;
  Names asked;

  void tell(const Json& node, std::string_view word) const {
    Log::warning("the layout of {} has an unknown word: {} (in \"{}\")", layout, word,
                 node.contains("name") && node["name"].is_string() ? node["name"].get<std::string>() : "");
  }
  void fields(const Json& node, const Json& of, const Fields& known) const {
    for (const auto& [field, value] : of.items()) {
      const auto words = known.find(field);
      if (words == known.end()) {
        if (!asked.contains(field) && !askedByKit().contains(field)) tell(node, field);
      } else if (!words->second.empty() && value.is_string()) {
        const auto taken = split(words->second, " ");
        for (std::string_view word : split(value.get_ref<const std::string&>(), " "))
          if (word.find('{') == word.npos && !holds(taken, word)) tell(node, word);
      }
    }
  }
  void node(const Json& one) const {
    if (!one.is_object()) return;
    fields(one, one, nodeFields());
    if (const auto stack = one.find("stack"); stack != one.end() && stack->is_object())
      fields(one, *stack, stackFields());
    for (const char* below : {"children", "pieces"})
      if (const auto parts = one.find(below); parts != one.end() && parts->is_structured())
        for (const Json& part : *parts) node(part);
  }
};
}  // namespace

void LayoutWords::learn(const Json& kit) {
  askedByKit().clear();
  collect(kit, askedByKit());
}

void LayoutWords::check(std::string_view layout, const Json& file) {
  Check check{layout, {}};
  collect(file, check.asked);
  check.node(file);
}
