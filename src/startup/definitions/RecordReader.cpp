#include "startup/definitions/RecordReader.h"

#include <charconv>

float RecordReader::decimal(const Json& from, float otherwise) {
  const std::string text = from.text();
  float value = otherwise;
  std::from_chars(text.data(), text.data() + text.size(), value);
  return finite(value);
}

const Asset* findRecord(const Package& package, std::string_view name, std::string_view type, Json& json) {
  const Asset* asset = package ? package->find(name, "record") : nullptr;
  if (!asset) return nullptr;
  json = Json::parse(asset->bytes);
  return json["type"].text() == type ? asset : nullptr;
}
