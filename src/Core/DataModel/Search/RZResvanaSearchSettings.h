#pragma once

// Whether last night can still be searched and reserved shortly after midnight. The result is cached until the next
// check.
class RZResvanaSearchSettings
{
public:
    bool isResvanaAfterMidnightAvailable() const { return resvanaAfterMidnightAvailable_; }
    void setResvanaAfterMidnightAvailable(bool isAvailable) { resvanaAfterMidnightAvailable_ = isAvailable; }
    bool checkAndStoreIsResvanaAfterMidnightAvailable();

private:
    bool resvanaAfterMidnightAvailable_ = false;
};
