#include "engine/ui/Kit.h"

#include "engine/ui/Looks.h"

namespace {
using Json = nlohmann::json;

Json& kit() {
  static auto* one = new Json(Json::object());
  return *one;
}

Look lookFrom(const Json& fields) {
  Look look{colors::clear, colors::clear};
  const auto color = [&](const char* field, Color& out) {
    const std::string given = fields.value(field, "");
    if (!given.empty() && !Color::parse(Kit::colorOf(given), out)) Log::warning("no such colour in the kit: {}", given);
  };
  color("inside", look.inside);
  color("bottom", look.bottom);
  color("edge", look.edge);
  color("letters", look.letters);
  look.radius = fields.value("radius", 10.0f);
  look.thickness = fields.value("thickness", look.edge.a > 0 ? 2.0f : 0.0f);
  look.shadow = fields.value("shadow", 0.0f);
  return look;
}

void defineLooks() {
  const Json looks = kit().value("looks", Json::object());
  for (auto& [name, look] : looks.items())
    if (look.is_object()) Looks::define(name, lookFrom(look));
  for (auto& [name, look] : looks.items())  // a picture that is drawn like another
    if (const Look* same = look.is_string() ? Looks::find(look.get<std::string>()) : nullptr)
      Looks::define(name, *same);
}

// --- fields

enum class Unknown { Goes, Stays };  // a field that nobody has said

Json filled(const Json& json, const Json& fields, Unknown unknown);

Json filledText(std::string text, const Json& fields, Unknown unknown) {
  if (text.size() > 2 && text[0] == '{' && text.find('}') == text.size() - 1) {  // it may be more than a text
    const auto field = fields.find(text.substr(1, text.size() - 2));
    return field != fields.end() ? *field : unknown == Unknown::Stays ? Json(text) : Json();
  }
  for (size_t from = text.find('{'), to; from < text.size() && (to = text.find('}', from)) < text.size();
       from = text.find('{', from + 1))
    if (auto field = fields.find(text.substr(from + 1, to - from - 1)); field != fields.end())
      text.replace(from, to - from + 1, field->is_string() ? field->get<std::string>() : field->dump());
  return text;
}

Json filledList(const Json& list, const Json& fields, Unknown unknown) {
  Json whole = Json::array();
  for (const Json& value : list) {
    Json one = filled(value, fields, unknown);
    if (value.is_string() && one.is_array())  // "{children}" among others
      whole.insert(whole.end(), one.begin(), one.end());
    else if (!one.is_null())
      whole.push_back(std::move(one));
  }
  return whole;
}

Json filled(const Json& json, const Json& fields, Unknown unknown) {
  if (json.is_string()) return filledText(json, fields, unknown);
  if (json.is_array()) return filledList(json, fields, unknown);
  if (!json.is_object()) return json;
  Json whole = Json::object();
  for (auto& [key, value] : json.items())
    if (Json one = filled(value, fields, unknown); !one.is_null()) whole[key] = std::move(one);
  return whole;
}

// --- pieces

Json pieceFor(const Json& user) {
  const std::string name = user["use"];
  const auto piece = kit().find(name);
  if (piece == kit().end()) throw Failure("the kit has no " + name);
  const Json below = piece->value("children", Json::array());
  const std::string parts = below.dump();
  const auto isTaken = [&](const std::string& field) { return parts.find('{' + field + '}') != std::string::npos; };

  Json fields = *piece;
  fields.update(user);
  fields.erase("use");
  fields["children"] = user.value("children", Json::array());
  Json inside = filled(below, fields, Unknown::Goes);
  if (!isTaken("children")) inside.insert(inside.end(), fields["children"].begin(), fields["children"].end());
  Json whole = filled(fields, fields, Unknown::Goes);
  for (auto& [field, value] : fields.items())  // what a part shows the piece itself doesn't
    if (field != "i" && isTaken(field)) whole.erase(field);
  whole["children"] = std::move(inside);
  if (piece->contains("use")) whole["use"] = (*piece)["use"];
  return whole;
}

// "repeat" is a number, or a list of texts or of objects with fields; "{i}" is the copy's number, down to its parts.
void addCopies(Json& all, Json node) {
  const Json repeat = node["repeat"];
  node.erase("repeat");
  const int copies = repeat.is_array() ? int(repeat.size()) : repeat.get<int>();
  for (int i = 0; i < copies; ++i) {
    Json copy = node;
    if (repeat.is_array())
      copy.update(repeat[size_t(i)].is_string() ? Json{{"text", repeat[size_t(i)]}} : repeat[size_t(i)]);
    copy = filled(copy, {{"i", i}}, Unknown::Stays);
    if (node.contains("name")) copy["name"] = node["name"].get<std::string>() + std::to_string(i);
    copy["i"] = i;
    all.push_back(Kit::written(std::move(copy)));
  }
}
}  // namespace

void Kit::take(const Json& file) {
  kit() = file.is_object() ? file : Json::object();
  guarded("the looks of the kit", defineLooks);
}

std::string Kit::colorOf(const std::string& name) {
  const auto colors = kit().find("colors");
  return colors == kit().end() ? name : colors->value(name, name);
}

Json Kit::written(Json node) {
  for (int depth = 0; node.contains("use"); ++depth) {
    if (depth > 8) throw Failure("a piece of the kit uses itself");
    node = pieceFor(node);
  }
  const auto below = node.find("children");
  if (below == node.end()) return node;
  Json all = Json::array();
  for (const Json& one : *below)
    if (one.contains("repeat"))
      addCopies(all, one);
    else
      all.push_back(written(one));
  *below = std::move(all);
  return node;
}
