#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Networking/ReservationCalls/ResvanaCredentials.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QVariantMap>

// Calls that change or add to a completed reservation. Each completes on the main queue, and fails unless the
// response's status is "success".

using ResvanaUpdateCompletion = std::function<void(const Error &)>;

// The error of a call that the server responded to but turned down.
Error refusalError();
bool isRefusal(const Error &error);
Error errorUnlessSuccess(const QVariant &response, const Error &error);

RequestHandle requestPretripEmail(const QString &resvanaNumber, ResvanaUpdateCompletion completion);
// Completes with the purpose that the server confirmed or, after an error, the requested one.
RequestHandle updateTravelPurpose(const ResvanaCredentials &resvana, TravelPurpose purpose,
                                  std::function<void(TravelPurpose, const Error &)> completion);

// The two answers of the net promoter score survey. The score is from 0 to 10. `eventData` is added to the
// logged outcome.
RequestHandle submitNetPromoterScore(const ResvanaCredentials &resvana, int score, ResvanaUpdateCompletion completion,
                                     const QVariantMap &eventData = {});
RequestHandle submitNetPromoterComment(const ResvanaCredentials &resvana, const QString &text,
                                       ResvanaUpdateCompletion completion, const QVariantMap &eventData = {});
