#pragma once

#include <QVariantMap>

class Hotel;
class RZRoomBlock;
class Resvana;

// Event data for the steps of a reservation. It never contains guest or card details.
QVariantMap trackingParametersForSearch(const Resvana &stay);
QVariantMap trackingParametersForHotel(const Resvana &stay, const Hotel &hotel);
QVariantMap trackingParametersForBlock(const Resvana &stay, const RZRoomBlock &room, const Hotel &hotel);
// For the first selected room.
QVariantMap trackingParametersForCurrentBlock(const Resvana &stay);
QVariantMap trackingParametersForAllBlocks(const Resvana &stay);
QVariantMap trackingParametersForSuccessResvana(const Resvana &stay, const QString &resvanaNumber);

// Reports a completed reservation as an analytics transaction and as a purchase for advertising.
void trackResvana(const Resvana &stay, const QString &resvanaNumber);
