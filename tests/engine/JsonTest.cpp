#include "engine/services/Json.h"

#include <gtest/gtest.h>

namespace {
TEST(Json, ReadsWhatServersSend) {
  const Json reply = Json::parse(R"({"result":"10","port":14001,"big":3000000000,"rate":1.5,"on":true,"none":null,
                                     "guides":[["https://a","x"],["https://b"]],"name":"청룡"})");
  struct Case {
    const char *key, *text;
    std::optional<int> number;
  };
  for (const auto& [key, text, number] :
       {Case{"result", "10", 10}, Case{"port", "14001", 14001}, Case{"big", "3000000000", {}}, Case{"rate", "1.5", {}},
        Case{"none", "", {}}, Case{"name", "청룡", {}}, Case{"guides", "", {}}, Case{"missing", "", {}}}) {
    EXPECT_EQ(reply[key].text(), text) << key;
    EXPECT_EQ(reply[key].integer(), number) << key;
  }
  EXPECT_TRUE(reply["on"].flag());
  EXPECT_TRUE(reply.has("none"));
  EXPECT_FALSE(reply.has("missing"));
  std::string guides;
  for (const Json& guide : reply["guides"].items()) guides += guide.item(0).text() + " ";
  EXPECT_EQ(guides, "https://a https://b ");
  EXPECT_FALSE(reply["guides"].item(5).item(1)["x"]);
}

TEST(Json, AnUnreadableTextIsNone) {
  for (const char* text : {"", "<html>", "{\"a\":", "{\"a\":\"\xff\"}", "{'a':1}"}) {
    const Json reply = Json::parse(text);
    EXPECT_FALSE(reply) << text;
    EXPECT_FALSE(reply.has("a"));
    EXPECT_EQ(reply["a"].number(7), 7);
  }
  EXPECT_FALSE(Json::parse("[1]").has("a"));
  EXPECT_FALSE(Json::parse(std::string(50000, '['))) << "too deep for a stack, but not for us";
  const Json deep = Json::parse("{\"a\":1,\"b\":" + std::string(50000, '[') + std::string(50000, ']') + "}");
  EXPECT_EQ(deep["a"].number(), 1);
  EXPECT_LT(Json(deep).set("c", deep).write().size(), 1000u);
}

TEST(Json, WritesFieldsInTheirOrder) {
  Json data =
      Json().set("result", "0").set("_filename", Json::list({"a \"1\".png", "b"})).set("count", 3).set("_bool", false);
  const Json before = data;
  data.set("result", -1).set("self", data);
  EXPECT_EQ(before.write(), R"({"result":"0","_filename":["a \"1\".png","b"],"count":3,"_bool":false})");
  EXPECT_EQ(data["self"]["result"].number(), -1);
  EXPECT_EQ(data.keys().front(), "result");
  EXPECT_EQ(Json::list().write(), "[]");
  EXPECT_TRUE(Json::parse(Json().set("bad", "\xff").write()));
}
}  // namespace
