/*
 * Answers geocoding questions one at a time from a queue, asking the geocoder only when the cache
 * has no places for a question's key. Each answer is cached, passed to its caller and removed from
 * the queue, and then starts the next question.
 */
#include "Core/Locating/RZKReverseGeocoderCache.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Singletons.h"

RZKReverseGeocoderCache &RZKReverseGeocoderCache::sharedInstance()
{
    return singleton([] { return RZKReverseGeocoderCache(); });
}

void RZKReverseGeocoderCache::reverseGeocodeLocation(const CLLocationCoordinate2D &location,
                                                     CLGeocoder::Completion completion)
{
    const QString language = ResvanaI18N::currentLanguageCode().code();
    // The language is part of the key, so a place is looked up again after a language change. With
    // six decimals, 52.3702161 and 52.3702164 share the key part 52.370216.
    add({QString::asprintf("%f - %f ", location.latitude, location.longitude) + language,
         [=](CLGeocoder::Completion response) {
             return CLGeocoder::reverseGeocodeLocation(location, language, DispatchQueue::main(), std::move(response));
         },
         std::move(completion)});
}

void RZKReverseGeocoderCache::reverseGeocodeAddressString(const QString &address, CLGeocoder::Completion completion)
{
    const QString language = ResvanaI18N::currentLanguageCode().code();
    add({address + u' ' + language,
         [=](CLGeocoder::Completion response) {
             return CLGeocoder::geocodeAddressString(address, language, DispatchQueue::main(), std::move(response));
         },
         std::move(completion)});
}

void RZKReverseGeocoderCache::add(Question question)
{
    questions_.push_back(std::move(question));
    // With more than one question, a request is already running and its response will get to this
    // one.
    if (questions_.size() == 1)
        sendNextRequest();
}

void RZKReverseGeocoderCache::sendNextRequest()
{
    const auto response = [this](const std::vector<CLPlacemark> &placemarks, const Error &error) {
        geocoderCache_.setObject(placemarks, questions_.front().key);
        questions_.front().completion(placemarks, error);
        // Removed only after the completion ran: a question added from within it then finds a
        // non-empty queue and waits its turn.
        questions_.pop_front();
        if (!questions_.empty())
            sendNextRequest();
    };
    const auto known = geocoderCache_.objectForKey(questions_.front().key);
    // A question that was answered without placemarks counts as unknown and is asked again.
    if (known.empty())
        request_ = questions_.front().ask(response);
    else
        DispatchQueue::main().async([=] { response(known, {}); });
}
