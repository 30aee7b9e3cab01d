#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// The name of the city, and what the page below is about.
class GuideTransportHeaderView : public UIView
{
public:
    explicit GuideTransportHeaderView(const QString &cityName);

    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> cityIcon_, cityNameLabel_, cityTypeLabel_, cityDescriptionLabel_;
};
