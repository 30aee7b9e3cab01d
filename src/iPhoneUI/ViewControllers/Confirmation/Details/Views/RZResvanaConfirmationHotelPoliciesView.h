#pragma once

#include "Platform/Views/UIView.h"

#include <QMap>

// The property's policies below an expandable heading. Collapsed, it shows the first one fading out or, in the older
// form, the start of the texts.
class RZResvanaConfirmationHotelPoliciesView : public UIView
{
public:
    // There must be at least one policy.
    RZResvanaConfirmationHotelPoliciesView(const QMap<QString, QString> &policies, bool isExpanded,
                                           std::function<void()> toggle);

    void layoutSubviews() override;

private:
    std::shared_ptr<CALayer> fadeMask_;
};
