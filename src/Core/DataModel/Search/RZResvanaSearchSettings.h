#pragma once

// Whether, shortly after midnight, the night that began yesterday may still be searched and reserved. The answer stands
// until somebody checks again.
class RZResvanaSearchSettings
{
public:
    bool isResvanaAfterMidnightAvailable() const { return resvanaAfterMidnightAvailable_; }
    void setResvanaAfterMidnightAvailable(bool isAvailable) { resvanaAfterMidnightAvailable_ = isAvailable; }
    bool checkAndStoreIsResvanaAfterMidnightAvailable();

private:
    bool resvanaAfterMidnightAvailable_ = false;
};
