#pragma once

#include "Core/Support/ThreadsafeCache.h"
#include "Platform/Positioning/CLGeocoder.h"

#include <deque>

// Asks the geocoder one thing at a time, and nothing again that it has answered. A completion runs once, later, on the
// main thread. Main thread.
class RZKReverseGeocoderCache
{
public:
    static RZKReverseGeocoderCache &sharedInstance();

    void reverseGeocodeLocation(const CLLocationCoordinate2D &location, CLGeocoder::Completion completion);
    // Despite its name, from an address to its place.
    void reverseGeocodeAddressString(const QString &address, CLGeocoder::Completion completion);

private:
    struct Question
    {
        QString key;
        std::function<void(CLGeocoder::Completion)> ask;
        CLGeocoder::Completion completion;
    };

    void add(Question question);
    void sendNextRequest();

    ThreadsafeCache<QString, std::vector<CLPlacemark>> geocoderCache_;
    std::deque<Question> questions_; // the first is being answered
};
