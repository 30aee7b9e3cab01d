/*
 * Builds the district choices from the found hotels, and tells districts with equal names apart by
 * their town.
 */
#include "Core/Stores/Results/Filters/HotelFilterDistrict.h"

#include "Core/DataModel/Locations/Databases/DistrictsDB.h"
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"

QString HotelFilterDistrict::title() const
{
    return translatedStringForTag("filters_districts");
}

QString HotelFilterDistrict::titleOf(qint64 district) const
{
    return orEmpty(DistrictsDB::instance().districtForID(district)).string();
}

std::vector<HotelGroupFilter::Choice>
HotelFilterDistrict::choices(const std::vector<std::shared_ptr<Hotel>> &found) const
{
    // Maps each district to the first hotel found in it, which later supplies the town. The map
    // also removes duplicates.
    std::map<qint64, const Hotel *> examples;
    for (const auto &hotel : found) {
        examples.try_emplace(hotel->district_id, hotel.get());
        for (const qint64 district : hotel->districtIDs)
            examples.try_emplace(district, hotel.get());
    }
    std::vector<Choice> choices;
    QHash<QString, int> usesOfName;
    for (const auto &[district, hotel] : examples) {
        const QString name = namesServerPlace(district) ? titleOf(district) : QString();
        // A district without a name can't be shown as a choice.
        if (name.isEmpty())
            continue;
        choices.push_back({district, name});
        ++usesOfName[name];
    }
    // Needs the finished counts, hence the second loop. Two districts called Centre both get their
    // town in brackets, while a name used once stays as it is.
    for (auto &[district, title] : choices) {
        if (usesOfName[title] > 1)
            title = joinedTexts(title, inBrackets(examples[district]->localizedCityName()));
    }
    sortAlphabetically(choices, &Choice::title);
    return choices;
}
