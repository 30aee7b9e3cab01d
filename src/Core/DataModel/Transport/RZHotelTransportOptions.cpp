/*
 * Sorts a reservation's departure points into airport, train and taxi lists, and presents those
 * that have entries as groups.
 */
#include "Core/DataModel/Transport/RZHotelTransportOptions.h"

#include "Core/Support/TypedValues.h"

static std::vector<RZHotelTransportOption> departurePoints(const QVariantMap &record, const QString &group)
{
    std::vector<RZHotelTransportOption> options;
    // A group may be a list or a single record; a missing one gives an empty list.
    for (const QVariantMap &entry : arrayOfDictsOrSingleDictForKey(record, group).value_or(QList<QVariantMap>())) {
        if (auto option = RZHotelTransportOption::fromDictionary(entry))
            options.push_back(std::move(*option));
    }
    return options;
}

std::shared_ptr<const RZHotelTransportOptions> RZHotelTransportOptions::fromDictionary(const QVariantMap &record)
{
    const auto options = std::make_shared<RZHotelTransportOptions>();
    options->optionsFromAirport = departurePoints(record, "airport");
    options->optionsFromTrainStation = departurePoints(record, "train");
    options->optionsByTaxi = departurePoints(record, "taxi");
    // A non-null result therefore has at least one departure point.
    return options->availableTransportOptions().empty() ? nullptr : options;
}

std::vector<RZHotelTransportOptions::Group> RZHotelTransportOptions::availableTransportOptions() const
{
    // The order here is the order of the result, since erasing keeps it. The groups hold copies of
    // the lists.
    std::vector<Group> groups{{GroupKind::Airport, optionsFromAirport},
                              {GroupKind::TrainStation, optionsFromTrainStation},
                              {GroupKind::Taxi, optionsByTaxi}};
    std::erase_if(groups, [](const Group &group) { return group.departurePoints.empty(); });
    return groups;
}
