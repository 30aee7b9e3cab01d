/*
 * Lets a test play the user and the state of a secret service. Reads and writes pass through
 * access(), which derives the status from the public flags and, while locked, counts a question
 * and waits for an answer. The flags are atomic because a test changes them while another thread
 * waits.
 */
#pragma once

#include "Platform/Storage/SecretService.h"

#include <QThread>

#include <atomic>

// A secret service in memory. While it is locked, each access asks the user to unlock it.
class FakeSecretService : public SecretService
{
public:
    // None keeps access() waiting. RefuseOnce turns into None after one refusal, so the next
    // question waits again.
    enum class Answer { None, Unlock, Refuse, RefuseOnce };

    Status read(QByteArray &data) override
    {
        const Status status = access();
        data = status == Status::Success ? entry : QByteArray();
        return status;
    }
    Status write(const QByteArray &data) override
    {
        // Read-only is checked first, so such a write asks no question.
        const Status status = isReadOnly ? Status::Refused : access();
        if (status == Status::Success)
            entry = data;
        return status;
    }
    bool isUnlocked() override { return !isLocked; }

    std::atomic<bool> isInstalled = true, isLocked = false, isReadOnly = false;
    std::atomic<Answer> answer = Answer::Refuse;
    std::atomic<int> questions = 0;
    QByteArray entry;

private:
    Status access()
    {
        if (!isInstalled)
            return Status::NoService;
        if (!isLocked)
            return Status::Success;
        ++questions;
        while (answer == Answer::None)
            QThread::msleep(1);
        // An unlocked service stays unlocked, and later calls ask nothing.
        isLocked = answer != Answer::Unlock;
        if (answer == Answer::RefuseOnce)
            answer = Answer::None;
        return isLocked ? Status::Refused : Status::Success;
    }
};
