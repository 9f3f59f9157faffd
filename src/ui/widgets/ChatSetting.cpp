#include "ui/widgets/ChatSetting.h"

#include "core/Texts.h"
#include "engine/services/Json.h"

namespace {
Json written(const ChatSetting& setting) {
  Json list = Json::list();
  for (const auto& [type, on] : setting.Dic_ChatType_Onoff)
    list.add(Json().set("_enum_ChatType", int(type)).set("_bool", on));
  return Json().set("Arr_DataWrraper", list);
}
}  // namespace

void ChatSetting::allOn() {
  for (int type = 0; type < int(enum_ChatType::Last); ++type) Dic_ChatType_Onoff[enum_ChatType(type)] = true;
}
ChatSetting::ChatSetting() { allOn(); }
ChatSetting::ChatSetting(const std::vector<enum_ChatType>& enum_ChatTypes) {
  for (enum_ChatType type : enum_ChatTypes) Dic_ChatType_Onoff[type] = true;
}
std::string ChatSetting::ToJson() const { return written(*this).write(); }
void ChatSetting::read(const Json& json, const std::string& Value) {
  if (!json["Arr_DataWrraper"].isList()) return Log::log("FromJson Arr_DataWrraperNUll : {}", Value);
  for (const Json& one : json["Arr_DataWrraper"].items()) {
    const int type = one["_enum_ChatType"].number(-1);
    if (type >= 0 && type < int(enum_ChatType::Last)) Dic_ChatType_Onoff[enum_ChatType(type)] = one["_bool"].flag();
  }
  Log::log("FromJson  : {}", Value);
}
std::optional<ChatSetting> ChatSetting::FromJson(const std::string& Value) {
  const Json json = Json::parse(Value);
  if (!json.isObject()) return Log::log("FromJson NUll : {}", Value), std::nullopt;
  ChatSetting setting;
  setting.read(json, Value);
  return setting;
}

std::string CustumChatSetting::ToJson() const {
  return written(*this).set("_strName", _strName).set("_bIsOn", _bIsOn).set("_i32CustumNum", _i32CustumNum).write();
}
std::optional<CustumChatSetting> CustumChatSetting::FromJson(const std::string& Value) {
  const Json json = Json::parse(Value);
  if (!json.isObject()) return Log::log("FromJson NUll : {}", Value), std::nullopt;
  CustumChatSetting setting(json["_strName"].text(), json["_i32CustumNum"].number());
  setting._bIsOn = json["_bIsOn"].flag();
  setting.read(json, Value);
  return setting;
}
void CustumChatSetting::Clear() {
  _strName = GameMain::GetTranslationFile("SYSTEM.BASIC.FILTER") + std::to_string(_i32CustumNum + 1);
  _bIsOn = false;
  allOn();
}
void CustumChatSetting::CopySetting(const CustumChatSetting* chatSetting) {
  Clear();
  if (!chatSetting) return;
  _bIsOn = chatSetting->_bIsOn;
  _strName = chatSetting->_strName;
  for (const auto& [type, on] : chatSetting->Dic_ChatType_Onoff) Dic_ChatType_Onoff[type] = on;
}
