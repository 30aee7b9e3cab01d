#pragma once

#include "Core/DataModel/Hotel/HotelFollowUp.h"
#include "Core/DataModel/Locations/UfiWithType.h"
#include "Core/DataModel/Search/RZGuestInfo.h"

#include <QDate>
#include <QUrl>

#include <optional>
#include <variant>

// The dates and guests that a link names.
struct LinkedStay
{
    QDate checkin, checkout; // both null unless that stay can still be searched
    std::optional<RZGuestInfo> guests = {};

    friend bool operator==(const LinkedStay &, const LinkedStay &) = default;
};

struct HotelLink
{
    qint64 hotelID = 0;
    HotelFollowUp followUp = {};
    LinkedStay stay = {};

    friend bool operator==(const HotelLink &, const HotelLink &) = default;
};

struct DestinationPickerLink
{
    QString text;

    friend bool operator==(const DestinationPickerLink &, const DestinationPickerLink &) = default;
};

struct SearchResultsLink
{
    UfiWithType destination; // the ID is 0 for the current location
    LinkedStay stay = {};

    friend bool operator==(const SearchResultsLink &, const SearchResultsLink &) = default;
};

struct LandingPageLink
{
    UfiWithType destination;

    friend bool operator==(const LandingPageLink &, const LandingPageLink &) = default;
};

struct ReservationLink
{
    QString number, pin;
    bool isForManaging = false; // instead of the confirmation

    friend bool operator==(const ReservationLink &, const ReservationLink &) = default;
};

struct SignInLink
{
    QString id, token; // of the one-time password

    friend bool operator==(const SignInLink &, const SignInLink &) = default;
};

using DeepLink =
    std::variant<HotelLink, DestinationPickerLink, SearchResultsLink, LandingPageLink, ReservationLink, SignInLink>;

inline const QString applicationScheme = QStringLiteral("resvana");

// Parses a link of the application's scheme:
//
//     resvana://hotel/7?numberOfGuests=2&checkin=2026-03-05&checkout=2026-03-07
//     resvana://hotel/7?numberOfGuests=2&rooms=2&child_ages=5,9     the guests are the adults
//     resvana://hotel/7?component=review&cid=12           "start_index" names a position from 1; or "photo"
//     resvana://hotel/7?component=review&action=create    or "photo", or "checkin" without a component
//     resvana://search?text=Lis
//     resvana://searchresults?dest_id=-2167973&dest_type=city    and dates and guests like a property
//     resvana://landingpage?dest_id=-2167973&dest_type=city
//     resvana://confirmation?bn=123&pincode=4567          or "manage"
//     resvana://login?otp_id=1&otp_token=abc
//
// Any web page can send one. Returns nullopt if an ID is missing or invalid; invalid dates and guests are dropped.
std::optional<DeepLink> parseDeepLink(const QUrl &url);
