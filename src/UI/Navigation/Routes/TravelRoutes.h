#pragma once

#include <QString>
#include <QVariantList>

#include <functional>
#include <memory>

class Hotel;
class RZCompletedResvana;

// The ways to a reserved property from airports and stations. The property must have transport options.
struct TransportInfoRoute
{
    std::shared_ptr<Hotel> hotel;
};

// Hands the way to a property to a maps application, after asking where it starts.
struct PlanRouteRoute
{
    std::shared_ptr<Hotel> hotel;
    QString eventLogKey;
};

// The map of the destination screens.
struct ReservedPropertyMapRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

// A sheet that offers the offline map, downloading it if necessary, or the way on an online map.
struct WayfinderChoiceRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    std::function<void()> choseOfflineMap, choseOnlineMap;
};

// Pushes the map with walking directions to the property.
struct OfflineMapRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

struct AttractionPassRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

struct ActivateAttractionPassRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

// Presents the attractions that a notification recommends for a stay.
struct AttractionRecommendationsRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    QString title, text;
    QString icon;
    QVariantList landmarks; // as sent by the server
};
