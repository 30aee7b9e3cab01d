/*
 * Declares the title view and what a variant needs to supply its own component name and fonts.
 */
#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

class UIFont;
class UILabel;

// A search form's two-line title. The form sets the texts.
class RZSearchTitleView : public SSVContainerView
{
public:
    RZSearchTitleView();
    const Fields &fields() const override;

    const std::shared_ptr<UILabel> &searchTitleLabelSearch() const { return searchTitleLabelSearch_; }
    const std::shared_ptr<UILabel> &searchTitleLabelHotels() const { return searchTitleLabelHotels_; }

protected:
    // Doesn't load the layout. A subclass has to call loadServerSideView in its own constructor,
    // when its own part of the object exists.
    explicit RZSearchTitleView(const QString &componentName) : SSVContainerView(componentName) {}
    std::shared_ptr<UIView> makeLabels(const UIFont &titleFont, const UIFont &subtitleFont);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();

    // Filled while the view loads, not in the initializer list.
    std::shared_ptr<UILabel> searchTitleLabelSearch_, searchTitleLabelHotels_;
};
