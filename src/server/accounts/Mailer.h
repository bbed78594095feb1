#pragma once

#include <filesystem>
#include <string>

namespace server {

// A plain-text message. To has passed IsEmailAddress, so it is safe in a header and as an argument.
struct Letter {
    std::string To;
    std::string Subject;
    std::string Body;
};

// Sends mail, or throws. It may block, and may be called from several threads at once.
class Mailer {
public:
    virtual ~Mailer() = default;

    virtual void Send(const Letter& letter) = 0;
};

// Leaves each message as a file in a folder that only its owner can read.
class OutboxMailer final : public Mailer {
public:
    explicit OutboxMailer(std::filesystem::path folder) : Folder(std::move(folder)) {}

    void Send(const Letter& letter) override;

private:
    std::filesystem::path Folder;
};

// Hands each message to a program that behaves like sendmail. No shell is involved.
class SendmailMailer final : public Mailer {
public:
    explicit SendmailMailer(std::filesystem::path program) : Program(std::move(program)) {}

    void Send(const Letter& letter) override;

private:
    std::filesystem::path Program;
};

}  // namespace server
