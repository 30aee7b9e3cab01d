#pragma once

#include "Core/Guides/Places/RZLocationRecord.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QDateTime>
#include <QUrl>

#include <functional>
#include <vector>

struct RZJSONDestinationExtendedReview;

// A traveller's published tip for a place.
struct RZPOITip
{
    static RZPOITip fromJSON(const RZJSONDestinationExtendedReview &review);

    // "France, 3 Jul 2026", or what is known of it.
    QString countryAndDate() const;

    QString reviewText;
    QString guestName; // empty for an anonymous tip
    QString guestCountryCode;
    QUrl guestAvatarUrl;
    QDateTime timestamp;
};

// Loads the tips for one place, page by page. Main thread only.
class RZRGuideTipsManager
{
public:
    using Completion = std::function<void(const std::vector<RZPOITip> &tips, const Error &error)>;

    RZRGuideTipsManager(qint64 ufi, const RZLocationRecord &place) : ufi_(ufi), place_(place) {}

    // Another call replaces a running one.
    void loadTips(int offset, int count, Completion completion);

private:
    const qint64 ufi_;
    const RZLocationRecord place_;
    RequestHandle request_;
};
