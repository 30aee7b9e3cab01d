#pragma once

#include "Core/Localization/TranslationTag.h"
#include "iPhoneUI/ViewControllers/Results/Filters/FilterSection.h"

class HotelLocalFilter;

// Buttons that remove the filters that are set elsewhere: hidden properties and the drawn area.
class OtherFiltersSection : public FilterSection
{
public:
    explicit OtherFiltersSection(HotelResults &results);

    void reloadData() override;

private:
    void addButton(TranslationTag title, HotelLocalFilter &filter);

    std::vector<std::pair<std::shared_ptr<UIView>, const HotelLocalFilter *>> buttons_;
};
