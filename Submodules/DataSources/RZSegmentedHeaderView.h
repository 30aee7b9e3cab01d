/*
 * Gives a data source access to a title label and a segmented control without fixing their
 * arrangement. Both exist from construction on, and reuse clears the control's handlers.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

class UISegmentedControl;

// A section header with a title and a segmented control. Subclasses provide the layout.
class RZSegmentedHeaderView : public UITableViewHeaderFooterView
{
public:
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UISegmentedControl> &segmentedControl() const { return segmentedControl_; }

    virtual void setTitle(const QString &title);
    bool isSegmentedControlHidden() const;
    virtual void setSegmentedControlHidden(bool hidden);

    void prepareForReuse() override;

protected:
    // Protected, so this header can be created only through a subclass that arranges the views.
    explicit RZSegmentedHeaderView(const QString &reuseIdentifier = {});

private:
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UISegmentedControl> segmentedControl_;
};
