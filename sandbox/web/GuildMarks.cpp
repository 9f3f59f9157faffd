#include "sandbox/web/GuildMarks.h"

#include <filesystem>

#include "engine/draw/Picture.h"
#include "engine/services/Files.h"
#include "sandbox/game/GameServer.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/web/WebOperator.h"

void shareGuildMarks(WebOperator& web, GameServer& game) {
  constexpr const char *upload = "/api/guildmark", *pictures = "/guildmarks";
  web.say("munpa_up_url", web.server.address(upload));
  web.say("munpa_do_url", web.server.address(pictures));
  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / fmt::format("guildmarks-{}", web.server.port());
  std::filesystem::remove_all(folder);  // of an operator who was here before
  web.server.serveFiles(pictures, folder.string());
  web.server.on(upload, [&game, folder, count = 0](const HttpRequest& request) mutable {
    constexpr int side = 256;
    const HttpFile* file = nullptr;
    for (const HttpFile& one : request.files)
      if (one.field == "imgfile") file = &one;
    const auto picture = file ? decodePicture(file->bytes) : nullptr;
    const std::string name = "mark" + std::to_string(++count);
    const bool fits = picture && picture->width == side && picture->height == side;
    if (fits) Files::replace((folder / (name + ".png")).string(), file->bytes);
    const bool taken = fits && game.with([token = request.field("token"), name](GameServer::World& world) {
      return sandbox::hangMark(world, token, name);
    });
    return HttpReply{.body = Json().set("success", taken).write(), .type = "application/json"};
  });
}
