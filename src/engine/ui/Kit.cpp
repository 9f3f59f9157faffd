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

// In what repeats, "{i}" and the fields that its copies bring are theirs, not those of the piece around it.
Json withTheirOwn(Json fields, const Json& repeat) {
  const auto own = [&](const std::string& field) { fields[field] = '{' + field + '}'; };
  own("i");
  if (!repeat.is_array()) return fields;
  for (const Json& copy : repeat) {
    if (copy.is_string()) own("text");
    if (!copy.is_object()) continue;
    for (auto& [field, value] : copy.items()) own(field);
  }
  return fields;
}

// What somebody says in the field that the part needs: false when it isn't there.
Json neededFor(const Json& part, const Json& fields) {
  const auto field = part.find("if");
  return field == part.end() ? Json(true) : fields.value(field->get<std::string>(), Json(false));
}

Json filledNode(const Json& node, const Json& fields, Unknown unknown) {
  const Json needed = neededFor(node, fields);
  if (needed == false) return {};
  const auto repeat = node.find("repeat");
  const Json copies = repeat == node.end() ? Json() : filled(*repeat, fields, unknown);
  const Json inside = copies.is_null() ? fields : withTheirOwn(fields, copies);
  Json whole = Json::object();
  for (auto& [key, value] : node.items()) {
    if (key == "repeat" || (key == "if" && needed != '{' + value.get<std::string>() + '}')) continue;
    if (Json one = filled(value, inside, unknown); !one.is_null()) whole[key] = std::move(one);
  }
  if (!copies.is_null()) whole["repeat"] = copies;
  return whole;
}

Json filled(const Json& json, const Json& fields, Unknown unknown) {
  if (json.is_string()) return filledText(json, fields, unknown);
  if (json.is_array()) return filledList(json, fields, unknown);
  return json.is_object() ? filledNode(json, fields, unknown) : json;
}

// --- pieces

bool isTaken(const std::string& field, const std::string& parts) {
  return parts.find('{' + field + '}') != std::string::npos;
}

// What a part shows, the piece or the copy around it doesn't.
void leaveToParts(const std::string& parts, const Json& fields, Json& whole) {
  for (auto& [field, value] : fields.items())
    if (field != "i" && isTaken(field, parts)) whole.erase(field);
}

Json pieceFor(const Json& user, const Json& own) {
  const std::string name = user["use"];
  const Json& shelf = own.contains(name) ? own : kit();
  const auto piece = shelf.find(name);
  if (piece == shelf.end()) throw Failure("the kit has no " + name);

  Json fields = *piece;
  fields.update(user);
  fields.erase("use");
  fields["children"] = user.value("children", Json::array());
  Json parts = Json::array();
  for (const Json& part : piece->value("children", Json::array()))
    if (!part.is_object() || neededFor(part, fields) != false) parts.push_back(part);
  const std::string all = parts.dump();
  Json inside = filled(parts, fields, Unknown::Goes);
  if (!isTaken("children", all)) inside.insert(inside.end(), fields["children"].begin(), fields["children"].end());
  Json whole = filled(fields, fields, Unknown::Goes);
  leaveToParts(all, fields, whole);
  whole["children"] = std::move(inside);
  if (piece->contains("use")) whole["use"] = (*piece)["use"];
  return whole;
}

// "repeat" is a number, or a list of texts or of objects with fields; "{i}" is the copy's number, down to its parts.
// An object may say its own "i" where the copies don't stand in the order of their numbers.
Json copyOf(const Json& node, int i) {
  const Json& repeat = node["repeat"];
  Json own = Json::object({{"i", i}});
  if (repeat.is_array())
    own.update(repeat[size_t(i)].is_string() ? Json{{"text", repeat[size_t(i)]}} : repeat[size_t(i)]);
  Json copy = node;
  copy.erase("repeat");
  copy.update(own);
  copy = filled(copy, own, Unknown::Stays);
  if (node.contains("children")) leaveToParts(node["children"].dump(), own, copy);
  if (node.contains("name"))
    copy["name"] = filledText(node["name"], own, Unknown::Stays).get<std::string>() + own["i"].dump();
  return copy;
}

Json written(Json node, const Json& own) {
  for (int depth = 0; node.contains("use"); ++depth) {
    if (depth > 8) throw Failure("a piece of the kit uses itself");
    node = pieceFor(node, own);
  }
  const auto below = node.find("children");
  if (below == node.end()) return node;
  Json all = Json::array();
  for (Json& one : *below) {
    if (!one.contains("repeat")) {
      all.push_back(written(std::move(one), own));
      continue;
    }
    const int copies = one["repeat"].is_array() ? int(one["repeat"].size()) : one["repeat"].get<int>();
    for (int i = 0; i < copies; ++i) all.push_back(written(copyOf(one, i), own));
  }
  *below = std::move(all);
  return node;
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

std::string Kit::wordsFor(std::string_view name) {
  const auto words = kit().find("words");
  return words == kit().end() ? "" : words->value(std::string(name), "");
}

Json Kit::written(Json layout) {
  const Json own = layout.value("pieces", Json::object());
  layout.erase("pieces");
  return ::written(std::move(layout), own);
}
