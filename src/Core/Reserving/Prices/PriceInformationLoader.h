#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>

class Resvana;

// Loads the price breakdown and the payment details of the selected rooms into the reservation. Main thread only.
class PriceInformationLoader
{
public:
    using Completion = std::function<void(const Error &)>;

    // Cancels the previous load, whose completion then doesn't run. After an error the reservation is unchanged; if
    // the server has refused the rooms, the property's page loads its offers again. If the selection changes meanwhile,
    // the new one is priced before the completion runs.
    void load(const std::shared_ptr<Resvana> &stay, Completion completion);
    void cancel() { request_.cancel(); }
    bool isLoading() const { return bool(request_); }

private:
    RequestHandle request_;
};
