#pragma once

#include <QStringList>
#include <QUrl>

#include <variant>
#include <vector>

// A short fact about the property's location, such as the nearest station.
struct RZDestinationOSLocationExtraInfo
{
    QString text;
    QString iconString; // a glyph of resvanaFontWithSize()
};

struct RZDestinationOSExtraCardSectionItem
{
    QString title;
};

// A landmark of the city's guide.
struct RZDestinationOSExtraCardItem
{
    QString title, subtitle;
    QUrl photoURL;
    QString attractionID;
    QStringList tags;
};

// Leads to all landmarks of the guide.
struct RZDestinationOSExtraCardButtonItem
{
    QString title;
    QString actionUFI;
};

struct RZDestinationOSExtraCard
{
    using Item = std::variant<RZDestinationOSExtraCardSectionItem, RZDestinationOSExtraCardItem,
                              RZDestinationOSExtraCardButtonItem>;
    std::vector<Item> items;
};

// What the server adds to the destination screen of a stay.
struct RZDestinationOSExtras
{
    std::vector<RZDestinationOSLocationExtraInfo> locationExtraInfos;
    std::vector<RZDestinationOSExtraCard> extraCards;
    QStringList headerGallery, footerGallery; // addresses of photos
};
