#pragma once

#include "Platform/Scrolling/Tables/UITableViewDataSource.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// The widgets of a stay's destination screen, each a section of its table. They stay the same while it is open.
class RZDestinationOSScreenDataSource : public Object, public UITableViewDataSource
{
public:
    using Widgets = std::vector<std::shared_ptr<RZDestinationOSWidgetController>>;

    RZDestinationOSScreenDataSource(const std::shared_ptr<RZCompletedResvana> &resvana,
                                    const Weak<UIViewController> &screen);

    const Widgets &widgetControllers() const { return widgetControllers_; }

    int numberOfSectionsInTableView(UITableView &) override { return int(widgetControllers_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    Widgets widgetControllers_;
};
