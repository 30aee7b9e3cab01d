/*
 * Creates the label and the control and forwards title and visibility to them, leaving it to
 * subclasses to add them to the view.
 */
#include "DataSources/RZSegmentedHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"

RZSegmentedHeaderView::RZSegmentedHeaderView(const QString &reuseIdentifier)
    : UITableViewHeaderFooterView(reuseIdentifier), titleLabel_(std::make_shared<UILabel>()),
      segmentedControl_(std::make_shared<UISegmentedControl>())
{
}

void RZSegmentedHeaderView::setTitle(const QString &title)
{
    titleLabel_->setText(title);
}

bool RZSegmentedHeaderView::isSegmentedControlHidden() const
{
    return segmentedControl_->isHidden();
}

void RZSegmentedHeaderView::setSegmentedControlHidden(bool hidden)
{
    segmentedControl_->setHidden(hidden);
}

void RZSegmentedHeaderView::prepareForReuse()
{
    UITableViewHeaderFooterView::prepareForReuse();
    // Each configuration of a header adds a handler, so a reused header would otherwise also
    // switch the data source it served before.
    segmentedControl_->removeActions(ValueChanged);
}
