/*
 * Describes one offer that is recommended one or more times. The price of all its rooms together
 * is the basis, and the price of one room is derived from it by division, so the multiplier must
 * be at least 1. Extra beds and baby cots have models of their own and are not part of these
 * prices.
 */
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationRoomModel.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Rooms/CalculationPriceText.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomTexts.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Fields.h"

#include <cmath>

// The null pointer tells that there is nothing to show, so an existing model has a count of at
// least 1.
static RZGroupCellRecommendationRoomModel::ExtraBeds extraBedsModel(const RecommendedExtraBeds &beds, int nights)
{
    return beds.count > 0 ? std::make_shared<RZGroupCellRecommendationExtraBedModel>(beds, nights) : nullptr;
}

// The order of the members matters: roomBlock_ is declared first and takes over the pointer, and
// the models for beds and cots then read the offer's ID from it. The parameter is empty after the
// move.
RZGroupCellRecommendationRoomModel::RZGroupCellRecommendationRoomModel(const Hotel &hotel,
                                                                       std::shared_ptr<const RZRoomBlock> room,
                                                                       int multiplier, int nights)
    : roomBlock_(std::move(room)), multiplier_(multiplier), currencyCode_(hotel.currencyCode),
      extraBed_(extraBedsModel({hotel, RecommendedExtraBeds::Kind::Beds, roomBlock_->blockId}, nights)),
      babyCot_(extraBedsModel({hotel, RecommendedExtraBeds::Kind::BabyCots, roomBlock_->blockId}, nights))
{
}

const Fields &RZGroupCellRecommendationRoomModel::fields() const
{
    using Model = RZGroupCellRecommendationRoomModel;
    static const Fields table = Object::fields().with({
        derived("multiplier", &Model::multiplier),
        derived("extraBed", &Model::extraBed),
        derived("babyCot", &Model::babyCot),
        derived("itemPrice", &Model::itemPrice),
        derived("roomNameText", &Model::roomNameText),
        derived("additionalRoomInformationText", &Model::additionalRoomInformationText),
        derived("roomPriceText", &Model::roomPriceText),
        derived("roomMultiplierText", &Model::roomMultiplierText),
        derived("priceMultiplierText", &Model::priceMultiplierText),
    });
    return table;
}

double RZGroupCellRecommendationRoomModel::totalPrice() const
{
    // Asks for the price of all rooms at once instead of multiplying the price of one. A negative
    // result becomes 0, for which roomPriceText() is empty.
    return std::max(roomBlock_->totalPriceForNumberOfRooms(multiplier_), 0.0);
}

QString RZGroupCellRecommendationRoomModel::roomNameText() const
{
    // The scope operator selects the free function. Without it, the name would find this method.
    return ::roomNameText(*roomBlock_, !roomBlock_->refundable);
}

QString RZGroupCellRecommendationRoomModel::additionalRoomInformationText() const
{
    QStringList lines;
    if (!roomBlock_->refundable)
        lines << translatedStringForTag("non_refundable");
    if (roomBlock_->breakfastIncluded)
        lines << mealPlanPolicyWithoutIcon(*roomBlock_);
    return joinedNonEmpty(lines, "\n");
}

QString RZGroupCellRecommendationRoomModel::roomPriceText() const
{
    if (totalPrice() <= 0)
        return {};
    // "3 × £9" would contradict a total of £26.
    const double price = convertToUserCurrency(currencyCode_, itemPrice());
    // For a total of 26 and 3 rooms, one room costs 8.67: 9 * 3 is 27, but the total rounds to 26,
    // so the plain price won't do. A total of 27 gives 9 * 3 = 27 and passes.
    if (std::round(price) * multiplier_ == std::round(price * multiplier_))
        return formatPriceConverted(currencyCode_, itemPrice());
    // The price is already converted here, so it goes with the display currency. The branch above
    // passes the unconverted price, as its formatter converts.
    return calculationPriceText(CurrencyManager::instance()->displayCurrencyFor(currencyCode_), price);
}

QString RZGroupCellRecommendationRoomModel::roomMultiplierText() const
{
    // The trailing space belongs to the text, so a price can follow directly.
    return bidiEnclose(QString::number(multiplier_) + " x ");
}
