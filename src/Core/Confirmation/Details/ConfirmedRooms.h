#pragma once

#include "Core/DataModel/Policies/HotelPolicy.h"

#include <QStringList>
#include <optional>
#include <vector>

class RZCompletedResvana;

// Rooms of one kind that a confirmation shows together. Either all are cancelled or none is.
struct ConfirmedRooms
{
    QString name;
    int count = 0;
    bool isCancelled = false;
    QStringList guestNames;
    std::vector<HotelPolicy> policies; // meals, cancellation and prepayment, where they have a text
    QString description;               // the chosen beds
    QStringList choices;               // the extras, with their prices
    QStringList includedCharges, excludedCharges;
    std::optional<double> total; // in the property's currency

    // "Cancelled 2x Double room"
    QString title() const;
    QString guestNamesTitle() const;
};

std::vector<ConfirmedRooms> confirmedRooms(const RZCompletedResvana &resvana);
