/*
 * Runs backend requests strictly one after another from a queue whose front entry is the one in
 * flight. Both public calls build a request, ask for the badge count with it and enqueue it. Each
 * answer takes its task off the queue and starts the next one before the finished task's
 * completion runs.
 */
#include "Core/Notifications/Center/NotificationsNetworkingService.h"

#include "Core/Networking/RZMobileBackendService.h"

void NotificationsNetworkingService::downloadAllNotifications(Completion completion)
{
    RZKNotificationsRequestConfig request;
    request.allNotification = 1;
    request.badgeCount = 1;
    enqueue(request, std::move(completion));
}

void NotificationsNetworkingService::sendMarks(const Marks &marks, Completion completion)
{
    RZKNotificationsRequestConfig request;
    request.markNotificationsAsClicked = marks.actedUpon;
    request.markNotificationsAsViewed = marks.viewed;
    request.deleteNotifications = marks.deleted;
    request.badgeCount = 1;
    enqueue(request, std::move(completion));
}

void NotificationsNetworkingService::enqueue(const RZKNotificationsRequestConfig &request, Completion completion)
{
    tasks_.push_back({request, std::move(completion)});
    // A size of 1 means that nothing was in flight. Otherwise the answer to the running request
    // starts the next.
    if (tasks_.size() == 1)
        startFirstTask();
}

void NotificationsNetworkingService::startFirstTask()
{
    const Completion received = [this](const auto &response, const Error &error) {
        const Completion completion = std::move(tasks_.front().completion);
        tasks_.pop_front();
        if (!tasks_.empty())
            startFirstTask();
        completion(response, error);
    };
    request_ = backend().send<NotificationsResponse>(tasks_.front().request, received);
}

void NotificationsNetworkingService::abort(const Error &error)
{
    request_.cancel();
    // The queue is emptied first, so a completion that enqueues a new request finds it empty and
    // starts that request at once.
    for (const Task &task : std::exchange(tasks_, {}))
        task.completion(nullptr, error);
}
