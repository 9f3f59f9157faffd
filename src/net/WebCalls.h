#pragma once
#include <span>

#include "engine/services/Http.h"
#include "ui/framework/UILock.h"

// The operator's web service, asked from within the game.
namespace NetworkMain {
// Posts the form to the page; the screen stays locked until the answer is there.
void WebCall(const std::string& strPage, Http::Form dic, UILock lock);
void WebErrorProcess(const std::string& strPage, int result);  // -9999: no answer that can be read
void GetRankData_Web(int stype, int type);

std::vector<uint8_t> GetBytes_Bind(std::string_view json);  // its length in UTF-16 units, and these
}  // namespace NetworkMain
