/*
 * Runs one request at a time and decides on its completion whether to send again. While waiting, a
 * timer and a connection change can both trigger send, which ends the other wait.
 */
#include "Core/Networking/RepeatedRequest.h"

#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

void RepeatedRequest::start(double delay)
{
    // If it was cancelled, the server could still receive it, and after the new one.
    if (request_)
        isOutdated_ = true;
    else if (delay > 0)
        sendAfter(delay);
    else
        send();
}

void RepeatedRequest::sendAfter(double delay)
{
    delay_ = Clock::after(delay, [this] { send(); });
    sendWhenConnectionChanges();
}

void RepeatedRequest::sendWhenConnectionChanges()
{
    connectionChanges_ = NotificationCenter::observe(kConnectionStatusNotification, [this](const auto &) { send(); });
}

void RepeatedRequest::send()
{
    delay_.end();
    // Offline, only a connection change leads to another attempt; the timer has ended.
    if (!ApplicationServices::shared().online())
        return sendWhenConnectionChanges();
    connectionChanges_.end();
    isOutdated_ = false;
    request_ = send_([this](const Error &error) {
        // The content changed while the request ran, so even a success doesn't count, and the new
        // content goes out without delay.
        if (isOutdated_)
            send();
        else if (error)
            sendAfter(interval_);
    });
}
