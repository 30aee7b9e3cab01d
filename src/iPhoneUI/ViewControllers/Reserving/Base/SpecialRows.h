#pragma once

#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

class CheckinTableViewCell;
class PurposeOfTheTripTableViewCell;
class RZResvanaProcessPriceBarCell;
class RZVeltranoPolicyCell;
class UITableViewCell;
class UIViewController;

// The rows and headers of the phone's forms that have views of their own. They show the reservation as it is now.
class SpecialRows : public Object
{
public:
    SpecialRows(UIViewController &screen, std::shared_ptr<Resvana> stay, std::function<void()> travelPurposeUpdated);

    // Null for an ordinary row.
    std::shared_ptr<UITableViewCell> cellForRow(const FormSections &sections, const IndexPath &path);
    // Null for a section without a title.
    std::shared_ptr<UIView> headerForSection(const FormSection &section);

    const std::shared_ptr<PurposeOfTheTripTableViewCell> &businessPurposeCell();
    void openCheckinPicker(UIView &inView);

private:
    const std::shared_ptr<CheckinTableViewCell> &checkinCell();
    const std::shared_ptr<RZResvanaProcessPriceBarCell> &priceBarCell();
    const std::shared_ptr<RZVeltranoPolicyCell> &veltranoPolicyCell();
    std::shared_ptr<UITableViewCell> paymentCell(const FormSections &sections, const IndexPath &path) const;
    void showTermsAndConditionsPopUpDialog() const;

    UIViewController &screen_;
    const std::shared_ptr<Resvana> stay_;
    const std::function<void()> travelPurposeUpdated_;
    std::shared_ptr<PurposeOfTheTripTableViewCell> businessPurposeCell_;
    std::shared_ptr<CheckinTableViewCell> checkinCell_;
    std::shared_ptr<RZResvanaProcessPriceBarCell> priceBarCell_;
    std::shared_ptr<RZVeltranoPolicyCell> veltranoPolicyCell_;
};
