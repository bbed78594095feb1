#include "backend/desktop/HttpTransport.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <optional>
#include <thread>

#include "backend/Socket.h"
#include "backend/desktop/Connection.h"
#include "backend/desktop/WebSockets.h"

namespace backend {
namespace {

// A last call, such as a finished tutorial, gets this long to leave when the game quits.
constexpr std::chrono::milliseconds FAREWELL_TIME{500};

}  // namespace

// Sends one request after another, so that the server sees them in the order in which the game made them.
// Handlers never leave the main thread: only requests and responses cross over.
class HttpTransport::Worker {
public:
    Worker(std::string_view url, const HttpOptions& options)
        : Server(Address::Parse(url)), Options(options), Thread([this](std::stop_token stop) { Run(stop); }) {}

    ~Worker() {
        std::unique_lock lock{Mutex};
        Changed.wait_for(lock, FAREWELL_TIME, [this] { return Answers.size() == Handlers.size(); });
    }

    void Send(Request request, Handler handler) {
        Handlers.push_back(std::move(handler));
        const std::scoped_lock lock{Mutex};
        Waiting.push_back({std::move(request), Connection::Clock::now() + Options.Timeout});
        Changed.notify_all();
    }

    // One at a time, so that a handler that throws takes nobody else's answer with it. What a handler sends waits for
    // the next Poll.
    void Poll() {
        std::unique_lock lock{Mutex};
        for (auto left = Answers.size(); left > 0; --left) {
            const Response response = std::move(Answers.front());
            Answers.pop_front();
            lock.unlock();
            const Handler handler = std::move(Handlers.front());
            Handlers.pop_front();
            handler(response);
            lock.lock();
        }
    }

private:
    // A request's time runs from when the game made it, not from when its turn comes.
    struct Job {
        Request Message;
        Connection::Clock::time_point Deadline;
    };

    void Run(std::stop_token stop) {
        std::unique_lock lock{Mutex};
        while (Changed.wait(lock, stop, [this] { return !Waiting.empty(); })) {
            const Job job = std::move(Waiting.front());
            Waiting.pop_front();
            lock.unlock();
            Response response = Carry(job, stop);
            lock.lock();
            Answers.push_back(std::move(response));
            Changed.notify_all();
        }
    }

    Response Carry(const Job& job, std::stop_token stop) {
        try {
            if (!Link || !Link->IsReusable()) Link.emplace(Server, Options.TrustedCertificate);
            return Link->Exchange(job.Message, job.Deadline, stop);
        } catch (const std::exception& error) {
            return {Response::NO_ANSWER, error.what()};
        }
    }

    const Address Server;
    const HttpOptions Options;
    std::deque<Handler> Handlers;
    std::optional<Connection> Link;

    std::mutex Mutex;
    std::condition_variable_any Changed;
    std::deque<Job> Waiting;
    std::deque<Response> Answers;
    std::jthread Thread;
};

HttpTransport::HttpTransport(std::string_view url, const HttpOptions& options)
    : Background(std::make_unique<Worker>(url, options)),
      Sockets(std::make_unique<WebSockets>(Address::Parse(url), options)) {}

HttpTransport::~HttpTransport() = default;

void HttpTransport::Send(Request request, Handler handler) {
    Background->Send(std::move(request), std::move(handler));
}

void HttpTransport::Poll() {
    Background->Poll();
}

std::unique_ptr<Socket> HttpTransport::Open(const Request& request) {
    return Sockets->Open(request);
}

}  // namespace backend
