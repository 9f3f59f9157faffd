#include "engine/services/Json.h"

#include <charconv>
#include <nlohmann/json.hpp>

using Value = nlohmann::ordered_json;

Json::Json() : value_(std::make_shared<Value>()) {}
Json::Json(std::string_view text) : value_(std::make_shared<Value>(text)) {}
Json::Json(double number) : value_(std::make_shared<Value>(number)) {}
Json::Json(Whole number, bool isFlag)
    : value_(isFlag ? std::make_shared<Value>(number.value != 0) : std::make_shared<Value>(number.value)) {}

Json Json::list(const std::vector<Json>& items) {
  Json list;
  *list.value_ = Value::array();
  for (const Json& item : items) list.add(item);
  return list;
}

Json Json::parse(std::string_view text) {
  Json json;
  // Copying and writing go down as deep as the text does: what lies deeper than anybody writes is left out.
  const auto notTooDeep = [](int depth, auto, const auto&) { return depth < 100; };
  Value parsed = Value::parse(text, notTooDeep, false);
  if (!parsed.is_discarded()) *json.value_ = std::move(parsed);
  return json;
}

Json::operator bool() const { return !value_->is_null(); }
bool Json::isObject() const { return value_->is_object(); }
bool Json::isList() const { return value_->is_array(); }

bool Json::has(std::string_view key) const { return isObject() && value_->find(key) != value_->end(); }
Json Json::operator[](std::string_view key) const {
  Json found;
  if (!isObject()) return found;
  if (const auto place = value_->find(key); place != value_->end()) found.value_ = {value_, &*place};
  return found;
}

size_t Json::size() const { return value_->is_structured() ? value_->size() : 0; }
Json Json::item(size_t index) const {
  Json found;
  if (isList() && index < value_->size()) found.value_ = {value_, &(*value_)[index]};
  return found;
}
std::vector<Json> Json::items() const {
  std::vector<Json> all;
  for (size_t i = 0; isList() && i < size(); ++i) all.push_back(item(i));
  return all;
}
std::vector<std::string> Json::keys() const {
  std::vector<std::string> all;
  if (isObject())
    for (const auto& field : value_->items()) all.push_back(field.key());
  return all;
}

std::string Json::text(std::string_view missing) const {
  if (value_->is_string()) return value_->get<std::string>();
  if (value_->is_null() || value_->is_structured()) return std::string(missing);
  return value_->dump();
}
std::optional<int> Json::integer() const {
  const std::string digits = text();
  int number = 0;
  const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
  if (digits.empty() || error != std::errc() || end != digits.data() + digits.size()) return {};
  return number;
}
bool Json::flag() const {
  const std::string word = text();
  return word == "true" || word == "True" || word == "1";
}

Json& Json::set(std::string_view key, const Json& value) {
  const Value copy = *value.value_;
  own()[std::string(key)] = copy;
  return *this;
}
Json& Json::add(const Json& value) {
  Value copy = *value.value_;
  own().push_back(std::move(copy));
  return *this;
}
std::string Json::write() const { return value_->dump(-1, ' ', false, Value::error_handler_t::replace); }

Value& Json::own() {
  if (value_.use_count() > 1) value_ = std::make_shared<Value>(*value_);
  return *value_;
}
