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
    std::shared_ptr<RZCompletedResvana> resvana;
};

// Opens a maps application with the way to a property from here.
struct PlanRouteRoute
{
    std::shared_ptr<Hotel> hotel;
    QString eventLogKey;
    bool showsOnlyLocation = false; // without the way
};

// A reserved property between the address that the user searched for and the stations nearby.
struct ReservedPropertyMapRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

// The map of the destination screens.
struct DestinationMapRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

enum class WayfinderActionSheetResult { MapDownloaded, OfflineMap, OnlineMap };

// Asks for the offline map, which may have to be downloaded first, or an online one. Without an offline map, the result
// is OnlineMap at once. After a cancel there is none.
struct WayfinderChoiceRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    std::function<void(WayfinderActionSheetResult)> chosen;
};

// The offline map with walking directions to the property.
struct OfflineMapRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    bool isPushed = false; // rather than presented
};

struct AttractionPassRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

struct ActivateAttractionPassRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

// Explains how the pass is used.
struct AttractionPassInstructionsRoute
{
};

// Presents the attractions that a notification recommends for a stay.
struct AttractionRecommendationsRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    QString title, text;
    QString icon;
    QVariantList landmarks; // as sent by the server
};
