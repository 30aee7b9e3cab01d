#include "Core/Networking/RepeatedRequest.h"

#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

void RepeatedRequest::start(double delay)
{
    request_.cancel();
    if (delay > 0)
        wait_ = Clock::after(delay, [this] { send(); });
    else
        send();
}

void RepeatedRequest::send()
{
    if (!ApplicationServices::shared().online()) {
        wait_ = NotificationCenter::observe(kConnectionStatusNotification, [this](const auto &) { send(); });
        return;
    }
    wait_.end();
    request_ = send_([this](const Error &error) {
        if (error)
            wait_ = Clock::after(interval_, [this] { send(); });
    });
}
