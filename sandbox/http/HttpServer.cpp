#include "sandbox/http/HttpServer.h"

#include <SDL_thread.h>
#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <filesystem>

#include "engine/base/TextUnits.h"
#include "engine/services/Address.h"
#include "engine/services/Files.h"

namespace {
constexpr size_t longestHead = 64 * 1024, longestBody = 256 * 1024 * 1024;

std::string lower(std::string_view text) {
  std::string result(text);
  for (char& c : result) c = char(std::tolower(uint8_t(c)));
  return result;
}

// What stands between `from` and `to`; empty when `from` is missing.
std::string between(std::string_view text, std::string_view from, std::string_view to) {
  const size_t start = text.find(from);
  if (start == std::string_view::npos) return {};
  const std::string_view rest = text.substr(start + from.size());
  return std::string(rest.substr(0, rest.find(to)));
}

void addFields(std::string_view form, HttpRequest& request) {
  for (auto& field : Address::fields(form)) request.fields.push_back(std::move(field));
}

void addParts(std::string_view body, const std::string& boundary, HttpRequest& request) {
  for (std::string_view part : split(body, "--" + boundary)) {
    const size_t blank = part.find("\r\n\r\n");
    if (blank == std::string_view::npos) continue;
    const std::string_view head = part.substr(0, blank);
    std::string_view value = part.substr(blank + 4);
    if (value.ends_with("\r\n")) value.remove_suffix(2);
    const std::string field = between(head, " name=\"", "\"");
    if (head.find("filename=\"") == std::string_view::npos)
      request.fields.emplace_back(field, value);
    else
      request.files.push_back(
          {field, between(head, "filename=\"", "\""), between(head, "Content-Type: ", "\r\n"), std::string(value)});
  }
}

// Reads until `text` holds what `whole` asks for; false when the other side has gone.
template <class Whole>
bool readUntil(int connection, std::string& text, Whole whole) {
  char buffer[16384];
  while (!whole()) {
    const ssize_t got = ::recv(connection, buffer, sizeof buffer, 0);
    if (got <= 0) return false;
    text.append(buffer, size_t(got));
  }
  return true;
}

void send(int connection, std::string_view bytes) {
  while (!bytes.empty()) {
    const ssize_t sent = ::send(connection, bytes.data(), bytes.size(), MSG_NOSIGNAL);
    if (sent <= 0) return;
    bytes.remove_prefix(size_t(sent));
  }
}

bool readRequest(int connection, HttpRequest& request) {
  std::string text;
  size_t headEnd = std::string::npos;
  if (!readUntil(connection, text,
                 [&] {
                   headEnd = text.find("\r\n\r\n");
                   return headEnd != std::string::npos || text.size() > longestHead;
                 }) ||
      headEnd == std::string::npos)
    return false;

  const std::string head = text.substr(0, headEnd);
  const auto lines = split(head, "\r\n");
  const auto words = split(lines[0], " ");
  if (words.size() != 3) return false;
  const size_t question = std::min(words[1].find('?'), words[1].size());
  request.method = words[0];
  request.path = Address::unescaped(words[1].substr(0, question));
  addFields(words[1].substr(std::min(question + 1, words[1].size())), request);
  for (size_t i = 1; i < lines.size(); ++i) {
    const size_t colon = std::min(lines[i].find(':'), lines[i].size());
    request.headers[lower(lines[i].substr(0, colon))] = trimmed(lines[i].substr(std::min(colon + 1, lines[i].size())));
  }

  const size_t length = size_t(std::atoll(request.headers["content-length"].c_str()));
  if (length > longestBody) return false;
  if (request.headers.count("expect")) send(connection, "HTTP/1.1 100 Continue\r\n\r\n");
  std::string body = text.substr(headEnd + 4);
  if (!readUntil(connection, body, [&] { return body.size() >= length; })) return false;
  const std::string& type = request.headers["content-type"];
  if (type.starts_with("multipart/form-data"))
    addParts(body, between(type, "boundary=", ";"), request);
  else if (type.starts_with("application/x-www-form-urlencoded"))
    addFields(body, request);
  return true;
}

void sendReply(int connection, const HttpReply& reply) {
  send(connection, fmt::format("HTTP/1.1 {} {}\r\nContent-Type: {}\r\nContent-Length: {}\r\nConnection: close\r\n\r\n",
                               reply.status, reply.status < 400 ? "OK" : "Error", reply.type, reply.body.size()));
  const std::string_view body = reply.body;
  send(connection, body.substr(0, body.size() / 2));
  if (reply.halfway && !reply.halfway()) return;
  send(connection, body.substr(body.size() / 2));
}
}  // namespace

std::string HttpRequest::field(std::string_view name) const {
  for (const auto& [key, value] : fields)
    if (key == name) return value;
  return {};
}

HttpServer::HttpServer(int port) {
  listener_ = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  const int yes = 1;
  ::setsockopt(listener_, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  sockaddr_in place{};
  place.sin_family = AF_INET;
  place.sin_port = htons(uint16_t(port));
  place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  socklen_t size = sizeof place;
  if (::bind(listener_, reinterpret_cast<sockaddr*>(&place), size) || ::listen(listener_, 64) ||
      ::getsockname(listener_, reinterpret_cast<sockaddr*>(&place), &size)) {
    ::close(listener_);
    throw Failure(fmt::format("the web server can't listen on port {}: {}", port, std::strerror(errno)));
  }
  port_ = ntohs(place.sin_port);
  thread_ = std::thread([this] { accept(); });
}

HttpServer::~HttpServer() {
  {
    std::lock_guard lock(mutex_);
    ending_ = true;
    for (const int connection : connections_) ::shutdown(connection, SHUT_RDWR);
  }
  ::shutdown(listener_, SHUT_RDWR);
  thread_.join();
  ::close(listener_);
  std::unique_lock lock(mutex_);
  ended_.wait(lock, [&] { return connections_.empty(); });
}

std::string HttpServer::address(std::string_view path) const {
  return fmt::format("http://127.0.0.1:{}{}", port_, path);
}

void HttpServer::on(const std::string& path, Answer answer) {
  std::lock_guard lock(answering_);
  answers_[path] = std::move(answer);
}
void HttpServer::serveFiles(const std::string& path, const std::string& folder) {
  std::lock_guard lock(answering_);
  folders_[path] = folder;
}
std::vector<HttpRequest> HttpServer::requests() const {
  std::lock_guard lock(mutex_);
  return requests_;
}

void HttpServer::accept() {
  while (true) {
    const int connection = ::accept4(listener_, nullptr, nullptr, SOCK_CLOEXEC);
    std::lock_guard lock(mutex_);
    if (ending_) {
      if (connection >= 0) ::close(connection);
      return;
    }
    if (connection < 0) continue;
    connections_.insert(connection);
    std::thread([this, connection] { talk(connection); }).detach();
  }
}

void HttpServer::talk(int connection) {
  guarded("answering a web request", [&] {
    HttpRequest request;
    if (!readRequest(connection, request)) return;
    {
      std::lock_guard lock(mutex_);
      requests_.push_back(request);
    }
    sendReply(connection, answer(request));
  });
  SDL_TLSCleanup();  // what the drawing library kept for this thread: answers may look at pictures
  std::lock_guard lock(mutex_);
  connections_.erase(connection);
  ::close(connection);
  ended_.notify_all();
}

HttpReply HttpServer::answer(const HttpRequest& request) {
  std::lock_guard lock(answering_);
  if (const auto found = answers_.find(request.path); found != answers_.end()) {
    HttpReply reply{"the answer failed", 500};
    guarded("the answer to " + request.path, [&] { reply = found->second(request); });
    return reply;
  }
  for (const auto& [path, folder] : folders_) {
    if (!startsWith(request.path, path + "/") || request.path.find("/..") != std::string::npos) continue;
    if (auto bytes = Files::read(folder + request.path.substr(path.size())))
      return {std::move(*bytes), 200, "application/octet-stream"};
  }
  return {"nothing here", 404};
}
