#pragma once
#include <nlohmann/json_fwd.hpp>

#include <concepts>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// A value of a JSON text. Reading never fails: what is missing, unreadable or of another kind reads as none, and a
// number reads the same whether it was written as a number or as a text.
//   const Json reply = Json::parse(text);
//   reply["result"].number();   reply["guides"].item(0).item(0).text();
//   Json().set("result", "0").set("_filename", Json::list({"a.png"})).write();
class Json {
 public:
  Json();  // none; set() makes it an object, add() a list
  Json(std::string_view text);
  Json(const std::string& text) : Json(std::string_view(text)) {}
  Json(const char* text) : Json(std::string_view(text)) {}
  Json(double number);
  template <std::integral T>
  Json(T value) : Json(Whole{int64_t(value)}, std::same_as<T, bool>) {}
  static Json list(const std::vector<Json>& items = {});
  static Json parse(std::string_view text);

  explicit operator bool() const;  // is there anything?
  bool isObject() const;
  bool isList() const;

  bool has(std::string_view key) const;
  Json operator[](std::string_view key) const;
  Json operator[](int) const = delete;  // item(i)
  size_t size() const;                  // of a list or an object
  Json item(size_t index) const;
  std::vector<Json> items() const;
  std::vector<std::string> keys() const;  // as they stand in the text

  std::string text(std::string_view missing = {}) const;  // lists and objects are no text
  std::optional<int> integer() const;                     // none: no whole number, or one that an int can't hold
  int number(int missing = 0) const { return integer().value_or(missing); }
  bool flag() const;  // true, or 1

  Json& set(std::string_view key, const Json& value);  // keys are written in the order in which they were set
  Json& add(const Json& value);
  std::string write() const;  // on one line

 private:
  struct Whole {
    int64_t value;
  };
  Json(Whole number, bool isFlag);
  nlohmann::ordered_json& own();

  std::shared_ptr<nlohmann::ordered_json> value_;  // shared with the whole that it came from, until it is changed
};
