#include "startup/definitions/RecordReader.h"

#include "engine/base/FromChars.h"

float RecordReader::decimal(const Json& from, float otherwise) {
  const std::string text = from.text();
  float value = otherwise;
  fromChars(text.data(), text.data() + text.size(), value);
  return finite(value);
}

// A list of keys, each [time, value] or [time, value, slope before it, slope behind it].
Curve RecordReader::curve(const Json& from, const Curve& otherwise) {
  std::vector<Curve::Key> keys;
  for (const Json& key : from.items())
    if (key.size() >= 2)
      keys.push_back(
          {decimal(key.item(0), 0), decimal(key.item(1), 0), decimal(key.item(2), 0), decimal(key.item(3), 0)});
  return keys.empty() ? otherwise : Curve(std::move(keys));
}

const Asset* findRecord(const Package& package, std::string_view name, std::string_view type, Json& json) {
  const Asset* asset = package ? package->find(name, "record") : nullptr;
  if (!asset) return nullptr;
  json = Json::parse(asset->bytes);
  return json["type"].text() == type ? asset : nullptr;
}
