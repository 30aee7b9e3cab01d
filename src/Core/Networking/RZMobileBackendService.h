#pragma once

#include "Core/DataModel/Answers/RZJSONWrapper.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Kernio/RZKPostOffice.h"
#include "Kernio/RZKXMLRequestConfig.h"

// Calls the servers' methods.
//
//     RZKGetDealsRequestConfig request(checkin, checkout, continent, city);
//     call_ = RZMobileBackendService::instance().sendRequestWithConfiguration<RZSecretDealResponse>(
//         request, DispatchQueue::main(), [this](const auto &deals, const Error &error) { … });
//
// A completion runs once on the queue, with an answer or an error, unless the order is cancelled before. What the
// server says went wrong is an error of the domain "RPCError".
class RZMobileBackendService
{
public:
    static RZMobileBackendService &instance();

    template <class Answer>
    using Completion = std::function<void(const Answer &, const Error &)>;

    template <std::derived_from<RZJSONWrapper> Answer>
    std::shared_ptr<RZKOrder> sendRequestWithConfiguration(const RZKRequisition &request, DispatchQueue queue,
                                                           Completion<std::shared_ptr<const Answer>> completion) const
    {
        return sendAndRead(request, std::move(queue), RZJSONWrapper::fromJSON<Answer>, std::move(completion));
    }
    // For answers that are lists.
    template <std::derived_from<RZJSONWrapper> Answer>
    std::shared_ptr<RZKOrder> sendRequestForArray(const RZKRequisition &request, DispatchQueue queue,
                                                  Completion<RZJSONList<Answer>> completion) const
    {
        const auto read = [](const QVariant &content) { return RZJSONWrapper::fromJSONArray<Answer>(content); };
        const auto unwrapped = [completion](const std::optional<RZJSONList<Answer>> &answers, const Error &error) {
            completion(answers.value_or(RZJSONList<Answer>()), error);
        };
        return sendAndRead(request, std::move(queue), read, unwrapped);
    }
    // For those who read the JSON themselves.
    std::shared_ptr<RZKOrder> send(const RZKRequisition &request, DispatchQueue queue,
                                   Completion<QVariant> completion) const;

    // Delivers what the server says went wrong like any other answer.
    const RZKPostOffice &sharedOffice() const { return office_; }

private:
    // Runs off the main thread, and gives what then runs on the queue.
    using Reading = std::function<std::function<void()>(const QVariant &content, const Error &error)>;

    RZMobileBackendService();
    std::shared_ptr<RZKOrder> sendReading(const RZKRequisition &request, DispatchQueue queue, Reading read) const;

    template <class Read, class Done>
    std::shared_ptr<RZKOrder> sendAndRead(const RZKRequisition &request, DispatchQueue queue, Read read,
                                          Done done) const
    {
        return sendReading(request, std::move(queue), [read, done](const QVariant &content, const Error &error) {
            const auto answer = error ? decltype(read(content))() : read(content);
            return [=, error = error || answer ? error : badResponseError()] { done(answer, error); };
        });
    }

    RZKPostOffice office_;
};
