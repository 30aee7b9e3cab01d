#pragma once

#include "Platform/Views/UIView.h"

class UIFont;
class UILabel;

// A search form's two-line title. The form sets the texts.
class RZSearchTitleView : public UIView
{
public:
    RZSearchTitleView();

    const std::shared_ptr<UILabel> &searchTitleLabelSearch() const { return searchTitleLabelSearch_; }
    const std::shared_ptr<UILabel> &searchTitleLabelHotels() const { return searchTitleLabelHotels_; }

protected:
    RZSearchTitleView(const UIFont &titleFont, const UIFont &subtitleFont);

private:
    const std::shared_ptr<UILabel> searchTitleLabelSearch_, searchTitleLabelHotels_;
};
