/*
 * Declares the loader of a stay's destination extras and the error for an answer with malformed
 * entries.
 */
#pragma once

#include "Core/DestinationExtras/RZDestinationOSExtras.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>
#include <memory>

class RZCompletedResvana;

inline const QString RZDestinationOSExtrasErrorDomain = QStringLiteral("RZDestinationOSExtrasErrorDomain");
// Only for entries that can't be read; a failed request passes on its own error.
enum RZDestinationOSExtrasErrorCode { RZDestinationOSExtrasMalformedEntry = 100 };

class RZDestinationOSExtrasLoader
{
public:
    // The extras are null after a failure.
    using Completion = std::function<void(const std::shared_ptr<const RZDestinationOSExtras> &, const Error &)>;

    // The completion gets either extras or an error.
    static RequestHandle loadDestinationOSExtrasForResvana(const RZCompletedResvana &resvana, Completion completion);
};
