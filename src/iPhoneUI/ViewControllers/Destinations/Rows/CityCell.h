#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Text/AttributedString.h"

class UILabel;

// A destination cell: name, disambiguating subtitle, property count and travel guide hint. Laid out for the narrow
// lists on tablets.
class CityCell : public UITableViewCell
{
public:
    explicit CityCell(const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &cityNameLabel() const { return cityNameLabel_; }
    const std::shared_ptr<UILabel> &subtitleLabel() const { return subtitleLabel_; }
    const std::shared_ptr<UILabel> &hotelCountLabel() const { return hotelCountLabel_; }

    // Call after setting the other texts.
    virtual void shouldShowTravelGuideMessage(bool shows);

    void layoutSubviews() override;
    QSizeF sizeThatFits(const QSizeF &size) const override;

protected:
    const std::shared_ptr<UILabel> &travelGuideLabel() const { return travelGuideLabel_; }

private:
    static AttributedString travelGuideAttributedString();

    std::shared_ptr<UILabel> cityNameLabel_, subtitleLabel_, hotelCountLabel_, travelGuideLabel_;
};
