#include "engine/services/Http.h"

#include <curl/curl.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <filesystem>
#include <mutex>
#include <thread>

#include "engine/base/MainThread.h"
#include "engine/services/Files.h"

namespace {
using Steady = std::chrono::steady_clock;
constexpr size_t longestText = 64 * 1024 * 1024;
constexpr long longestWait = 120;  // seconds for a text; files may take as long as bytes come

// What a transfer has brought so far and how it's doing.
struct Job : std::enable_shared_from_this<Job> {
  Http::Request request;
  Later<Http::Reply> later;
  std::shared_ptr<std::atomic<bool>> cancelled;

  CURL* easy = nullptr;
  curl_mime* parts = nullptr;
  std::string encodedForm;    // read by the library while it sends
  std::FILE* file = nullptr;  // beside the one that is asked for, until all of it is there
  Http::Reply reply;          // its error is set here where we know better than the library why it failed
  curl_off_t moved = 0;
  Steady::time_point heard = Steady::now();
  std::atomic<float> progress = 0;
  std::atomic<bool> progressOnItsWay = false;

  ~Job() {
    curl_mime_free(parts);
    curl_easy_cleanup(easy);
    if (file) std::fclose(file);
  }
};
using JobPtr = std::shared_ptr<Job>;

void failAsTheSystemSays(Job& job) { job.reply.error = std::generic_category().message(errno); }

// Another client may fetch the same.
std::string beside(const Job& job) { return fmt::format("{}.{}.part", job.request.intoFile, ::getpid()); }

bool openFile(Job& job) {
  std::error_code noFolder;
  std::filesystem::create_directories(std::filesystem::path(job.request.intoFile).parent_path(), noFolder);
  job.file = std::fopen(beside(job).c_str(), "wbe");
  if (!job.file) noFolder ? void(job.reply.error = noFolder.message()) : failAsTheSystemSays(job);
  return job.file;
}

// An error page is a text, never the file that was asked for.
bool wantsFile(const Job& job) {
  long status = 0;
  curl_easy_getinfo(job.easy, CURLINFO_RESPONSE_CODE, &status);
  return !job.request.intoFile.empty() && status < 400;
}

size_t receive(char* bytes, size_t, size_t count, void* data) {
  Job& job = *static_cast<Job*>(data);
  if (!wantsFile(job)) {
    if (job.reply.text.size() + count > longestText) return job.reply.error = "the answer is too long", 0;
    job.reply.text.append(bytes, count);
    return count;
  }
  if (!job.file && !openFile(job)) return 0;
  const size_t written = std::fwrite(bytes, 1, count, job.file);
  if (written != count) failAsTheSystemSays(job);
  return written;
}

void tellProgress(Job& job, float progress) {
  if (progress == job.progress) return;
  job.progress = progress;
  if (job.progressOnItsWay.exchange(true)) return;
  MainThread::post([self = job.shared_from_this()] {
    self->progressOnItsWay = false;
    self->later.setProgress(self->progress);
    if (self->request.onProgress) self->request.onProgress(self->progress);
  });
}

// Called often while a transfer runs; true gives it up.
bool advance(Job& job, curl_off_t total, curl_off_t received, curl_off_t totalUp, curl_off_t sent) {
  const auto now = Steady::now();
  if (received + sent != std::exchange(job.moved, received + sent)) job.heard = now;
  if (*job.cancelled)
    job.reply.error = "cancelled";
  else if (std::chrono::duration<double>(now - job.heard).count() > job.request.silence)
    job.reply.error = "the server has fallen silent";
  const bool sending = job.request.method == Http::Method::Multipart;
  const auto [done, all] = sending ? std::pair{sent, totalUp} : std::pair{received, total};
  if (all > 0) tellProgress(job, float(double(done) / double(all)));
  return !job.reply.error.empty();
}
int onProgress(void* job, curl_off_t total, curl_off_t received, curl_off_t totalUp, curl_off_t sent) {
  return advance(*static_cast<Job*>(job), total, received, totalUp, sent);
}

void setForm(Job& job) {
  if (job.request.method == Http::Method::Multipart) {
    job.parts = curl_mime_init(job.easy);
    for (const Http::Field& field : job.request.form) {
      curl_mimepart* part = curl_mime_addpart(job.parts);
      curl_mime_name(part, field.name.c_str());
      curl_mime_data(part, field.value.data(), field.value.size());
      if (!field.fileName.empty()) curl_mime_filename(part, field.fileName.c_str());
      if (!field.contentType.empty()) curl_mime_type(part, field.contentType.c_str());
    }
    curl_easy_setopt(job.easy, CURLOPT_MIMEPOST, job.parts);
    return;
  }
  const auto escaped = [&](const std::string& text) {
    const std::unique_ptr<char, decltype(&curl_free)> safe(
        curl_easy_escape(job.easy, text.empty() ? "" : text.data(), int(text.size())), curl_free);
    return std::string(safe.get());
  };
  for (const Http::Field& field : job.request.form) {
    if (!job.encodedForm.empty()) job.encodedForm += '&';
    job.encodedForm += escaped(field.name) + '=' + escaped(field.value);
  }
  curl_easy_setopt(job.easy, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(job.encodedForm.size()));
  curl_easy_setopt(job.easy, CURLOPT_POSTFIELDS, job.encodedForm.c_str());
}

void finishFile(Job& job) {
  if (job.reply.error.empty() && wantsFile(job) && !job.file) openFile(job);  // an empty file is one too
  if (!job.file) return;
  if (std::fclose(std::exchange(job.file, nullptr)) && job.reply.error.empty()) failAsTheSystemSays(job);
  if (job.reply.error.empty())
    job.reply.error = Files::moveInto(beside(job), job.request.intoFile);
  else
    std::remove(beside(job).c_str());
}

void finish(const JobPtr& job, CURLcode result) {
  if (job->reply.error.empty() && result != CURLE_OK) job->reply.error = curl_easy_strerror(result);
  long status = 0;
  curl_easy_getinfo(job->easy, CURLINFO_RESPONSE_CODE, &status);
  job->reply.status = int(status);
  if (!job->request.intoFile.empty()) finishFile(*job);
  MainThread::post([job] {
    job->later.finish(std::move(job->reply));
    if (job->request.then) job->request.then(job->later.get());
  });
}

class Carrier {
 public:
  Carrier() {
    curl_global_init(CURL_GLOBAL_DEFAULT);  // before the thread, so that the library outlives it at the program's end
    all_ = curl_multi_init();
    thread_ = std::thread([this] { work(); });
  }
  ~Carrier() {
    ending_ = true;
    wake();
    thread_.join();
    curl_multi_cleanup(all_);
  }
  void add(JobPtr job) {
    ++open_;
    {
      std::lock_guard lock(mutex_);
      fresh_.push_back(std::move(job));
    }
    wake();
  }
  void wake() { curl_multi_wakeup(all_); }
  void finishAll() {
    while (const int open = open_) open_.wait(open);
  }

 private:
  void begin(const JobPtr& job) {
    running_.push_back(job);
    CURL* const easy = job->easy = curl_easy_init();
    curl_easy_setopt(easy, CURLOPT_URL, job->request.address.c_str());
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");  // an address from outside opens no local file
    const bool secure = job->request.address.starts_with("https:");  // then it never goes on in the clear
    curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");
    if (job->request.intoFile.empty() && job->request.method != Http::Method::Multipart)
      curl_easy_setopt(easy, CURLOPT_TIMEOUT, longestWait);
    curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(easy, CURLOPT_MAXREDIRS, 8L);
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(easy, CURLOPT_CONNECTTIMEOUT_MS, long(job->request.silence * 1000));
    curl_easy_setopt(easy, CURLOPT_QUICK_EXIT, 1L);  // then a name that is still looked up holds up nobody
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, receive);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, job.get());
    curl_easy_setopt(easy, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(easy, CURLOPT_XFERINFOFUNCTION, onProgress);
    curl_easy_setopt(easy, CURLOPT_XFERINFODATA, job.get());
    if (job->request.method != Http::Method::Get) setForm(*job);
    curl_multi_add_handle(all_, easy);
  }

  void end(CURL* easy, CURLcode result) {
    curl_multi_remove_handle(all_, easy);
    const auto job = std::find_if(running_.begin(), running_.end(), [&](auto& one) { return one->easy == easy; });
    finish(*job, result);
    running_.erase(job);
    --open_;
    open_.notify_all();
  }

  void work() {
    while (!ending_) {
      std::vector<JobPtr> fresh;
      {
        std::lock_guard lock(mutex_);
        fresh.swap(fresh_);
      }
      for (const JobPtr& job : fresh) begin(job);
      int count = 0;
      curl_multi_perform(all_, &count);
      while (const CURLMsg* message = curl_multi_info_read(all_, &count))
        if (message->msg == CURLMSG_DONE) end(message->easy_handle, message->data.result);
      // While something runs, its silence has to be noticed.
      curl_multi_poll(all_, nullptr, 0, running_.empty() ? 60'000 : 100, nullptr);
    }
    for (const auto& job : running_) curl_multi_remove_handle(all_, job->easy);
  }

  CURLM* all_ = nullptr;
  std::mutex mutex_;
  std::vector<JobPtr> fresh_;
  std::vector<JobPtr> running_;
  std::atomic<bool> ending_ = false;
  std::atomic<int> open_ = 0;
  std::thread thread_;
};
Carrier& carrier() {
  static Carrier one;
  return one;
}
}  // namespace

std::string Http::Reply::failure() const {
  if (!error.empty()) return error;
  return status >= 400 ? fmt::format("the server answered {}", status) : std::string();
}

void Http::Transfer::cancel() const {
  if (done()) return;
  *cancelled_ = true;
  carrier().wake();
}

void Http::finish() { carrier().finishAll(); }

Http::Transfer Http::send(Request request) {
  Transfer transfer;
  auto job = std::make_shared<Job>();
  job->request = std::move(request);
  job->later = transfer;
  job->cancelled = transfer.cancelled_;
  carrier().add(std::move(job));
  return transfer;
}
Http::Transfer Http::get(std::string address) { return send({std::move(address)}); }
Http::Transfer Http::post(std::string address, Form form) {
  return send({std::move(address), Method::Post, std::move(form)});
}
Http::Transfer Http::upload(std::string address, Form form) {
  return send({std::move(address), Method::Multipart, std::move(form)});
}
Http::Transfer Http::download(std::string address, std::string path) {
  return send({std::move(address), Method::Get, {}, std::move(path)});
}
