#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

// A cell that shows a component and owns its layout; see SSVContainerView. Without a layout it is a plain cell.
class SSVTableViewCell : public UITableViewCell
{
public:
    SSVTableViewCell(QString componentName, UITableViewCellStyle style, const QString &reuseIdentifier,
                     QString localSSVNibName = {});

    // Call it before loading.
    void addAction(const QString &name, std::function<void()> action)
    {
        container_->addAction(name, std::move(action));
    }

    // The first access loads the component.
    const std::shared_ptr<SSVContainerView> &serverSideContainerView();
    bool loadServerSideView() { return serverSideContainerView()->hasServerSideView(); }
    bool hasServerSideView() const { return container_->hasServerSideView(); }

    const std::shared_ptr<SSVBindingsDictionary> &boundObjects() { return serverSideContainerView()->boundObjects(); }
    // Enough for a self-sizing row.
    void rebindProperties() { serverSideContainerView()->rebindProperties(); }
    // Also sets the frame's height, for a table that takes the row's height from the cell.
    void rebindPropertiesAndRecalcHeight();

private:
    const std::shared_ptr<SSVContainerView> container_;
};
