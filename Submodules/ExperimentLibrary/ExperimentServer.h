#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>

// The library's server interface, implemented by the application's networking.
class ExperimentServer
{
public:
    virtual ~ExperimentServer() = default;

    // By tag: "id", "variant" and "track" (whether exposures are to be reported), and for a copy experiment "texts": by
    // language code, the texts of this variant by translation tag.
    virtual void fetchExperiments(std::function<void(const QVariantMap &, const Error &)> completion) = 0;
    // The payload is sent again later unless the completion reports success.
    virtual void report(const QVariantMap &payload, std::function<void(const Error &)> completion) = 0;
};
