/*
 * Wraps a component container in a table cell, attaches it to the content view once its layout has
 * loaded, and can size the cell to the result.
 */
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

#include "Platform/Views/Arrangement.h"

SSVTableViewCell::SSVTableViewCell(QString componentName, UITableViewCellStyle style, const QString &reuseIdentifier,
                                   QString localSSVNibName)
    : UITableViewCell(style, reuseIdentifier),
      container_(std::make_shared<SSVContainerView>(std::move(componentName), std::move(localSSVNibName)))
{
    container_->setFilesOwner(this);
}

const std::shared_ptr<SSVContainerView> &SSVTableViewCell::serverSideContainerView()
{
    // After a failed load the container stays detached, and later calls get the same empty
    // container.
    if (!container_->superview() && container_->loadServerSideView())
        addFillingSubview(*contentView(), container_);
    return container_;
}

void SSVTableViewCell::rebindPropertiesAndRecalcHeight()
{
    constexpr double minimumHeight = 43, separatorHeight = 1;
    rebindProperties();
    setNeedsUpdateConstraints();
    // Measured at the cell's present width, which is what texts wrap to.
    layoutSubviews();
    const QSizeF target(contentView()->bounds().width(), 0);
    const auto fitting = float(contentView()->systemLayoutSizeFitting(target, UILayoutPriorityRequired).height());
    // Narrowing to float drops tiny solver errors that would otherwise round up by a whole point.
    // A fitting height of 50.2 gives 52, and 20 gives the minimum of 44.
    const double height = std::max<double>(std::ceil(fitting), minimumHeight) + separatorHeight;
    setFrame({frame().topLeft(), QSizeF(frame().width(), height)});
}
