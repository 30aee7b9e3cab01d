#pragma once

#include <QStringList>

#include <optional>
#include <vector>

class RZCompletedResvana;
class RZRoomBlock;
struct PriceExtraCharge;

// The texts of a reservation's price summary.
struct PriceSummary
{
    struct RoomLine
    {
        QString title; // "2x Double room"
        QString price; // empty if unknown
        bool isCancelled = false;
    };
    struct AddonLine
    {
        QString name, formula, price;
    };

    explicit PriceSummary(const RZCompletedResvana &resvana);

    std::vector<RoomLine> rooms;   // for each offer its cancelled rooms, then the others
    std::vector<AddonLine> addons; // and what was charged for cancelled rooms
    QStringList charges;           // those that all offers have
    QString total;
    QString currencyNote; // if the user's currency isn't the property's
};

// Cancelled rooms count only while there are no others.
int roomsWithCharges(const RZCompletedResvana &resvana);
// What one more room adds to the offer's cumulative prices.
std::optional<double> priceOfRoomAtIndex(const RZRoomBlock &offer, size_t index);
// Skips charges without a description.
QStringList chargeTextsInBrackets(const std::vector<PriceExtraCharge> &charges);
