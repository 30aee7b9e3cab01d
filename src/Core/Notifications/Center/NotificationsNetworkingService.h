#pragma once

#include "Core/Networking/Requests/Notifications/RZKNotificationsRequestConfig.h"
#include "Core/Notifications/Center/NotificationsParsing.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <deque>
#include <functional>

// Downloads and marks notifications, one request at a time in the order of the calls, so that a download contains the
// marks that were sent before it. Main thread only.
class NotificationsNetworkingService
{
public:
    // After an error there is no response.
    using Completion = std::function<void(const std::shared_ptr<const NotificationsResponse> &, const Error &)>;

    void downloadAllNotifications(Completion completion);

    struct Marks
    {
        QStringList actedUpon = {}, viewed = {}, deleted = {}; // identifiers

        bool isEmpty() const { return actedUpon.isEmpty() && viewed.isEmpty() && deleted.isEmpty(); }
    };
    void sendMarks(const Marks &marks, Completion completion);

    // Cancels all requests and completes them with the error.
    void abort(const Error &error);

private:
    struct Task
    {
        RZKNotificationsRequestConfig request;
        Completion completion;
    };
    void enqueue(const RZKNotificationsRequestConfig &request, Completion completion);
    void startFirstTask();

    std::deque<Task> tasks_; // the first one is running
    RequestHandle request_;
};
