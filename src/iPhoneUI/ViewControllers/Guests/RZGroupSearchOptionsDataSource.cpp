/*
 * Gives titled sections a header and works out its height from the text. Both header methods ask
 * for the title first, so a section without one gets neither a view nor any height. Headers on
 * screen come from the table's reuse pool, which needs the class registered beforehand.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsDataSource.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Presentation/Cells/RZTableViewHeaderFooterView.h"

static const QString headerIdentifier = QStringLiteral("RZGroupSearchOptionsViewControllerSectionHeaderView");

void RZGroupSearchOptionsDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    table.registerClassForHeaderFooterViewReuseIdentifier<RZTableViewHeaderFooterView>(headerIdentifier);
}

std::shared_ptr<UIView> RZGroupSearchOptionsDataSource::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    const QString title = tableViewTitleForHeaderInSection(table, section);
    if (title.isEmpty())
        return nullptr;
    const auto header = table.dequeueReusableHeaderFooterViewWithIdentifier(headerIdentifier);
    header->textLabel()->setText(title);
    return header;
}

double RZGroupSearchOptionsDataSource::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    const QString title = tableViewTitleForHeaderInSection(table, section);
    if (title.isEmpty())
        return 0;
    // One header is kept just for measuring. It never goes on screen, so changing its text does
    // not disturb a visible header.
    if (!measurementHeaderFooterView_)
        measurementHeaderFooterView_ = std::make_shared<RZTableViewHeaderFooterView>(headerIdentifier);
    measurementHeaderFooterView_->textLabel()->setText(title);
    constexpr double spaceAround = 16;
    // Measured at the table's width, so a text that comes out 20 high gives a header of 36.
    return measurementHeaderFooterView_->sizeThatFits({table.bounds().width(), 0}).height() + spaceAround;
}
