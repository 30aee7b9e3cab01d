#pragma once

#include "Core/Support/CountryCode.h"

#include <memory>

class RZKOrder;
struct RZJSONGetAppUpdate;

// Asks the server what is new to the application; each feature takes its part of the answer.
class StartUpCall
{
public:
    ~StartUpCall();

    // Unless forced, it asks no more once it has been told that this version can go on.
    void perform(bool forced);
    // Where the device's network address belongs; empty until there is an answer.
    const CountryCode &country() const { return country_; }

private:
    void takeOver(const RZJSONGetAppUpdate &answer);

    std::shared_ptr<RZKOrder> call_;
    CountryCode country_;
    bool proceed_ = false;
};
