#pragma once

#include "iPhoneUI/ViewControllers/Results/Filters/FilterSection.h"

#include <map>

class District;
class FilterOptionRow;

// The districts of the properties that were found.
class DistrictFilterSection : public FilterSection
{
public:
    explicit DistrictFilterSection(HotelResults &results);

    void reloadData() override;

private:
    std::shared_ptr<FilterOptionRow> makeRow(const std::shared_ptr<const District> &district,
                                             const QString &title) const;

    std::map<qint64, std::shared_ptr<FilterOptionRow>> rows_; // by district ID
};
