/*
 * Turns the count and price of one kind of extra bed into display texts, and offers them by name
 * through a field table that extends the one of Object.
 */
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationExtraBedModel.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Fields.h"

const Fields &RZGroupCellRecommendationExtraBedModel::fields() const
{
    using Model = RZGroupCellRecommendationExtraBedModel;
    // Built on the first call and shared by all instances, so it may hold member pointers but no
    // values of one model.
    static const Fields table = Object::fields().with({
        derived("isFree", &Model::isFree),
        derived("itemsText", &Model::itemsText),
        derived("itemsPriceText", &Model::itemsPriceText),
        derived("pricePlanText", &Model::pricePlanText),
        derived("freeItemText", &Model::freeItemText),
    });
    return table;
}

QString RZGroupCellRecommendationExtraBedModel::itemsText() const
{
    const bool isCot = beds_.kind == RecommendedExtraBeds::Kind::BabyCots;
    return pluralizedStringForTag(isCot ? "ios_rl_num_baby_cots"_tag : "ios_rl_num_extra_beds"_tag, beds_.count);
}

QString RZGroupCellRecommendationExtraBedModel::itemsPriceText() const
{
    // The price is for one bed: a total of 30 for 3 beds gives "3 x " and the price of 10. A
    // single bed shows the price alone.
    const QString price = formatPriceConverted(beds_.currency, beds_.pricePerExtraBed());
    return beds_.count > 1 ? QString::number(beds_.count) + " x " + price : price;
}

QString RZGroupCellRecommendationExtraBedModel::freeItemText() const
{
    return translatedStringForTag("ios_extra_bed_free");
}
