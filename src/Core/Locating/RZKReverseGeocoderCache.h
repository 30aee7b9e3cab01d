#pragma once

#include "Core/Support/ThreadsafeCache.h"
#include "Platform/Positioning/CLGeocoder.h"

#include <deque>

// Serializes geocoder requests and caches their results. A completion runs once, asynchronously. Main thread only.
class RZKReverseGeocoderCache
{
public:
    static RZKReverseGeocoderCache &sharedInstance();

    void reverseGeocodeLocation(const CLLocationCoordinate2D &location, CLGeocoder::Completion completion);
    // Despite its name, this is forward geocoding.
    void reverseGeocodeAddressString(const QString &address, CLGeocoder::Completion completion);

private:
    struct Question
    {
        QString key;
        std::function<RequestHandle(CLGeocoder::Completion)> ask;
        CLGeocoder::Completion completion;
    };

    void add(Question question);
    void sendNextRequest();

    ThreadsafeCache<QString, std::vector<CLPlacemark>> geocoderCache_;
    std::deque<Question> questions_; // the first one is in flight
    RequestHandle request_;
};
