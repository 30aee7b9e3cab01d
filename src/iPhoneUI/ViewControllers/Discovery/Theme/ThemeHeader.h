#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"

class PlacePhotoView;
class RUISegmentedControl;

// The theme's photo, which stretches when the list is pulled down, and the sort options with their explanation.
class ThemeHeader : public RZResizableTableHeaderView
{
public:
    ThemeHeader(const QString &title, const QUrl &photo);

    void setTitle(const QString &title) { title_->setText(title); }
    // Keeps the selected option if it still exists.
    void show(const RZJSONThemeDetails &theme);
    const QString &sortKey() const { return sortKey_; }
    std::function<void()> sortKeyChanged;

private:
    void selectOption(int index);

    const std::shared_ptr<PlacePhotoView> photo_;
    const std::shared_ptr<UILabel> title_, count_, explanation_;
    const std::shared_ptr<UIView> options_;
    std::shared_ptr<RUISegmentedControl> control_;
    RZJSONList<RZJSONThemeSortDescriptor> sortOptions_;
    QString sortKey_;
};
