#pragma once

#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

class PurposeOfTheTripTableViewCell;
class UITableViewCell;

// The rows and headers of the phone's forms that have views of their own. Each is made on first use and then kept.
class SpecialRows : public Object
{
public:
    SpecialRows(std::shared_ptr<Resvana> stay, std::function<void()> travelPurposeUpdated);

    // Null for an ordinary row.
    std::shared_ptr<UITableViewCell> cellForRow(const FormSections &sections, const IndexPath &path);
    // Null for a section without a title.
    std::shared_ptr<UIView> headerForSection(const FormSection &section);

    const std::shared_ptr<PurposeOfTheTripTableViewCell> &businessPurposeCell();
    void openCheckinPicker(UIView &inView);

private:
    const std::shared_ptr<Resvana> stay_;
    const std::function<void()> travelPurposeUpdated_;
    std::shared_ptr<PurposeOfTheTripTableViewCell> businessPurposeCell_;
};
