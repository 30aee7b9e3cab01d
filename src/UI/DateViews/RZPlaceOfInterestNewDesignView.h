/*
 * Declares a card that owns a fixed set of subviews and exposes those whose content varies. The
 * pointers are const and set during construction, so an owner changes what the views show but
 * can't replace them. The overlay, the separators and the arrow have no accessor.
 */
#pragma once

#include "UI/DateViews/BigDateWideView.h"

class UIImageView;

// The card of a recent search: its destination and dates over a darkened photo. The owner fills the views.
class RZPlaceOfInterestNewDesignView : public UIView
{
public:
    explicit RZPlaceOfInterestNewDesignView(const QRectF &frame = {0, 0, 240, 186});

    // The accessors return references to the card's own pointers, so copy one to keep a view
    // longer than the card.
    const std::shared_ptr<UIImageView> &imageView() const { return imageView_; }
    const std::shared_ptr<UILabel> &cityLabel() const { return cityLabel_; }
    const std::shared_ptr<UILabel> &countryLabel() const { return countryLabel_; }
    const std::shared_ptr<BigDateWideView> &checkInDateView() const { return checkInDateView_; }
    const std::shared_ptr<BigDateWideView> &checkOutDateView() const { return checkOutDateView_; }
    const std::shared_ptr<UILabel> &actionLabel() const { return actionLabel_; }

    void layoutSubviews() override;

private:
    // These helpers run while the members are still being initialized, so they must not use any
    // member that is declared later.
    template <class View>
    std::shared_ptr<View> add();
    std::shared_ptr<UIView> addFill(const QColor &color);
    std::shared_ptr<UILabel> addLabel(const UIFont &font, double minimumScaleFactor);

    // From back to front
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<UIView> darkOverLayView_;
    const std::shared_ptr<UILabel> cityLabel_, countryLabel_;
    // The second separator copies the colour of the first during construction, so it must stay
    // declared after it.
    const std::shared_ptr<UIView> firstLineSeparatorView_, secondLineSeparatorView_;
    const std::shared_ptr<BigDateWideView> checkInDateView_, checkOutDateView_;
    const std::shared_ptr<UILabel> actionLabel_;
    const std::shared_ptr<UIImageView> indicatorImageView_;
};
