#pragma once

#include <QString>

// Marks a screen about one reservation. It closes when the reservation's user signs out.
class StayScreen
{
public:
    virtual ~StayScreen() = default;
    // The reservation's number. Empty if the server didn't tell it.
    const QString &resvanaIdentifier() const { return resvanaIdentifier_; }
    // False for a screen that happens to be about no reservation.
    virtual bool hasStay() const { return true; }

protected:
    explicit StayScreen(QString resvanaIdentifier) : resvanaIdentifier_(std::move(resvanaIdentifier)) {}

private:
    const QString resvanaIdentifier_;
};
