#pragma once

#include "Core/Messaging/Entities/P2GIntercomResponseParser.h"
#include "Core/Messaging/Entities/P2GResvanaNumberPinPair.h"
#include "Platform/URLLoading/URLSession.h"

#include <functional>

// The client of the messaging service, which holds the threads. It has no sign-in of its own: each request is
// authorised by the reservation's number and PIN. A completion runs exactly once, on the main thread.
class P2GIntercomNetworkingService
{
public:
    using MessagesCompletion = std::function<void(const P2GGetMessagesResponse &, const Error &)>;
    using ThreadsCompletion = std::function<void(const P2GMessageThreads &, const Error &)>;
    using Completion = std::function<void(const Error &)>;

    // The newest page, or with one of the tokens the page before or after it.
    void getMessagesForResvanaNumberAndPinPair(const P2GResvanaNumberPinPair &pair, const QString &beforeToken,
                                               const QString &afterToken, MessagesCompletion completion) const;
    void getThreadsOverviewWithResvanaNumberAndPinPairs(const std::vector<P2GResvanaNumberPinPair> &pairs,
                                                        ThreadsCompletion completion) const;
    // Marks the message and all older ones as read.
    void setReadForResvanaNumberAndPinPair(const P2GResvanaNumberPinPair &pair, const QString &messageIdentifier,
                                           Completion completion) const;

    static inline const QString errorDomain = QStringLiteral("P2GIntercomNetworkingServiceErrorDomain");
    enum ErrorCode { NoResponse, NotJSON, UnexpectedContent };

private:
    template <class Result, class Parse>
    void call(const QString &method, QVariantMap arguments, Parse parse,
              std::function<void(const Result &, const Error &)> completion) const;

    URLSession session_{URLSessionConfiguration::ephemeral()};
    DispatchQueue responseParsingQueue_{"P2GIntercomNetworkingService"};
};
