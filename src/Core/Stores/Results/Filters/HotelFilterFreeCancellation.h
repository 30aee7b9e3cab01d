/*
 * Offers one choice, which is checked against the refundable flag of the hotel.
 */
#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// Some offer can be cancelled free of charge.
class HotelFilterFreeCancellation : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::FreeCancellation; }
    QString title() const override { return translatedStringForTag("free_cancellation"); }
    // The choice is offered even if no found hotel has it. Its ID carries no information, so the
    // other methods ignore it.
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &) const override { return withTitles({1}); }
    QString titleOf(qint64) const override { return title(); }
    bool hotelHasChoice(const Hotel &hotel, qint64) const override { return hotel.hasRefundable; }
    OfferTerms termsFor(qint64) const override { return OfferTerm::FreeCancellation; }
};
