#pragma once

#include <QString>

// Marks a screen that shows a reservation's confirmation. A new session leaves it open.
class ConfirmationScreen
{
public:
    virtual ~ConfirmationScreen() = default;
    // The reservation's number.
    const QString &resvanaIdentifier() const { return resvanaIdentifier_; }

protected:
    explicit ConfirmationScreen(QString resvanaIdentifier) : resvanaIdentifier_(std::move(resvanaIdentifier)) {}

private:
    const QString resvanaIdentifier_;
};
