/*
 * Lists the districts as rows that can be ticked. A tap changes only the district filter;
 * reloadData() then brings counts and ticks in line with the results and filters, reusing rows by
 * district ID.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/DistrictFilterSection.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/HotelResults.h"
#include "iPhoneUI/ViewControllers/Results/Filters/FilterOptionRow.h"

DistrictFilterSection::DistrictFilterSection(HotelResults &results)
    : FilterSection(results, translatedStringForTag("filters_districts"))
{
}

// Rows are kept, so that a touch or the screen reader's focus stays on its row.
void DistrictFilterSection::reloadData()
{
    // Starts with an empty map. Rows still wanted move back into it one by one, so those left in
    // unused belong to districts that are gone.
    auto unused = std::exchange(rows_, {});
    for (const auto &[district, title, count] : districtChoices(results_)) {
        auto kept = unused.extract(district->ID());
        const auto row = kept ? kept.mapped() : makeRow(district, title);
        if (!kept)
            content_->insertArrangedSubview(row, rows_.size());
        // Kept rows need this as much as new ones, since counts and selection change with every
        // filter.
        row->setCount(count);
        row->setSelected(results_.filters().district.isSelected(*district));
        rows_[district->ID()] = row;
    }
    for (const auto &[id, row] : unused)
        row->removeFromSuperview();
    setHidden(rows_.empty());
}

std::shared_ptr<FilterOptionRow> DistrictFilterSection::makeRow(const std::shared_ptr<const District> &district,
                                                                const QString &title) const
{
    const auto row = std::make_shared<FilterOptionRow>(title);
    // The row shares ownership of the district, so it remains valid after the results are
    // replaced.
    row->onTap([this, district] { results_.filters().district.toggleObject(*district); });
    return row;
}
