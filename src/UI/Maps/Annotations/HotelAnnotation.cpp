/*
 * Creates annotations for properties and carries existing ones over from an earlier list.
 */
#include "UI/Maps/Annotations/HotelAnnotation.h"

#include <unordered_map>

HotelAnnotation::HotelAnnotation(const std::shared_ptr<Hotel> &hotel)
    : HotelAnnotation(hotel, hotel->localizedName(), hotel->localizedAddress())
{
}

HotelAnnotation::HotelAnnotation(std::shared_ptr<Hotel> hotel, QString title, QString subtitle)
    : hotel_(std::move(hotel)), title_(std::move(title)), subtitle_(std::move(subtitle))
{
    // coordinate() dereferences the property without a check.
    Q_ASSERT(hotel_);
}

HotelAnnotations annotationsForHotels(const std::vector<std::shared_ptr<Hotel>> &hotels,
                                      const HotelAnnotations &earlier)
{
    // Keyed by object address, not by any property of the hotel. The earlier list keeps these
    // objects alive during the call.
    std::unordered_map<const Hotel *, std::shared_ptr<HotelAnnotation>> known;
    for (const auto &annotation : earlier)
        known.emplace(annotation->hotel().get(), annotation);

    HotelAnnotations annotations;
    for (const auto &hotel : hotels) {
        // With earlier annotations for A and B and the properties B and C, B's annotation is
        // reused, C gets a new one and A's is left out.
        const auto found = known.find(hotel.get());
        annotations.push_back(found != known.end() ? found->second : std::make_shared<HotelAnnotation>(hotel));
    }
    return annotations;
}
