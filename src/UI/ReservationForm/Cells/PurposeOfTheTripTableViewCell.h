#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Localization/TranslationTag.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class CustomCheckmarkButton;
class FrameLayout;

// Asks whether the trip is for leisure or for business. The two choices share a line if they fit.
class PurposeOfTheTripTableViewCell : public UITableViewCell
{
public:
    // Called for the user's changes only.
    using ChangeBlock = std::function<void(PurposeOfTheTripTableViewCell &)>;

    explicit PurposeOfTheTripTableViewCell(ChangeBlock changeBlock = {}, const QString &reuseIdentifier = {});

    TravelPurpose travelPurpose() const { return travelPurpose_; }
    void setTravelPurpose(TravelPurpose purpose);
    void setChangeBlock(ChangeBlock block) { changeBlock_ = std::move(block); }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    bool isElementByDefault() const override { return false; }

private:
    std::shared_ptr<CustomCheckmarkButton> makeButton(TranslationTag title, TravelPurpose purpose);
    void choose(TravelPurpose purpose);
    double arrange(const FrameLayout &layout) const;

    ChangeBlock changeBlock_;
    TravelPurpose travelPurpose_ = TravelPurpose::NotGiven;
    const std::shared_ptr<CustomCheckmarkButton> leisureBookerButton_, businessBookerButton_;
};
