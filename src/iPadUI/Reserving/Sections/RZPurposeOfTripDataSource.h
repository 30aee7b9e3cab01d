#pragma once

#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

class FormTextCell;
class PurposeOfTheTripTableViewCell;

// Business or leisure. A user of a company account is told whether the reservation is the company's.
class RZPurposeOfTripDataSource : public RZEditableDetailsDataSource
{
public:
    explicit RZPurposeOfTripDataSource(std::shared_ptr<Resvana> stay);

    void loadContent() override;

private:
    void updateDisclaimerTitle();

    const std::shared_ptr<PurposeOfTheTripTableViewCell> cell_;
    const std::shared_ptr<FormTextCell> disclaimerCell_;
};
