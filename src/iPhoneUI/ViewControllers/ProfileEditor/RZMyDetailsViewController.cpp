/*
 * Shows the profile's details in a table composed of the profile's own sections and, above them,
 * those of an optional extra data source. The controller itself is the table's delegate: it sizes
 * and builds the section headers, and forwards the other delegate calls it implements to the
 * composed data source. Editor, sign-out block and title lookups go straight to the profile's data
 * source.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/RZMyDetailsViewController.h"

#include "DataSources/RZComposedDataSource.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Text/TextMeasurement.h"
#include "UI/Presentation/Cells/RZExpandedTableView.h"
#include "UI/Presentation/Cells/RZTableViewHeaderFooterViewBase.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileDataSource.h"

static const QString headerIdentifier = QStringLiteral("RZTableViewHeaderFooterView");

// Some titles have two lines.
static double heightOfTitle(const QString &title, const UITableView &table)
{
    constexpr double margins = 2 * 16, least = 24, space = 4;
    // The width is kept from going negative while the table has no size yet. At a width of 375 the
    // text gets 343. A text 18 high yields the minimum of 24, and one 36 high yields 40.
    const QSizeF room(std::max(0.0, table.bounds().width() - margins), std::numeric_limits<double>::max());
    const AttributedString text(title, {.font = *RZUserProfileOndrevoPalette().sectionHeaderFont});
    return std::max(least, sizeConstrainedToSize(text, room).height() + space);
}

RZMyDetailsViewController::RZMyDetailsViewController()
    : dataSource_(std::make_shared<RZComposedDataSource>()),
      profileDataSource_(std::make_shared<RZUserProfileDataSource>(std::make_shared<RZUserProfileOndrevoPalette>())),
      presenter_(std::make_shared<RZUserProfileViewControllerPresenter>(*this))
{
    profileDataSource_->setViewControllerPresenter(presenter_);
    dataSource_->addDataSource(profileDataSource_);
}

void RZMyDetailsViewController::setProfileDataProvider(const std::shared_ptr<RZUserProfileData> &editor)
{
    profileDataSource_->setEditor(editor);
}

void RZMyDetailsViewController::setLogoutBlock(std::function<void()> block)
{
    profileDataSource_->setLogoutBlock(std::move(block));
}

void RZMyDetailsViewController::setExtraDataSource(const std::shared_ptr<RZDataSource> &source)
{
    const auto old = std::exchange(extraDataSource_, source);
    // Setting the same source again leaves the table alone. Otherwise the old source goes before
    // the new one takes index 0, which keeps the extra sections on top.
    if (old == source)
        return;
    if (old)
        dataSource_->removeDataSource(old);
    if (source)
        dataSource_->insertDataSource(source, 0);
}

void RZMyDetailsViewController::setTrimFirstSectionHeader(bool trims)
{
    // Header heights are worked out when the table asks for them, so a change needs a reload of
    // the first section. Before the view is loaded, or while there are no sections, storing the
    // flag is enough.
    if (std::exchange(trimFirstSectionHeader_, trims) != trims && profileTable_
        && profileTable_->numberOfSections() > 0)
        profileTable_->reloadSections({0}, UITableViewRowAnimation::None);
}

void RZMyDetailsViewController::endEditing()
{
    profileDataSource_->endEditing();
}

QString RZMyDetailsViewController::titleForKeyPath(const QString &key) const
{
    return profileDataSource_->titleForKeyPath(key);
}

void RZMyDetailsViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    profileTable_ = std::make_shared<RZExpandedTableView>(QRectF(), UITableViewStyle::Grouped);
    profileTable_->setBackgroundColor(resvanaGrayColor05());
    profileTable_->setSeparatorColor(resvanaGrayColor03());
    addFillingSubview(*view(), profileTable_);
    profileTable_->setDataSource(dataSource_);
    // The delegate is this controller and not the data source, because the headers are made here.
    profileTable_->setDelegate(this);
    dataSourceDelegate_ = std::make_shared<RZDefaultDataSourceDelegate>(*profileTable_);
    dataSource_->setDelegate(dataSourceDelegate_);
}

// Section headers

std::shared_ptr<UIView> RZMyDetailsViewController::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    const QString title = dataSource_->tableViewTitleForHeaderInSection(table, section);
    // Without a title there is no header view, but tableViewHeightForHeaderInSection still
    // reserves space.
    if (title.isEmpty())
        return nullptr;
    auto header = table.dequeueReusableHeaderFooterViewWithIdentifier(headerIdentifier);
    if (!header)
        header = std::make_shared<RZTableViewHeaderFooterViewBase>(headerIdentifier);
    header->textLabel()->setText(title);
    // The title stands just above its rows.
    UIEdgeInsets margins = header->contentView()->layoutMargins();
    // Subtracting the title's height leaves just the space above it: 16 for later sections, and 34
    // or, if trimmed, 0 for the first. It is set each time because a reused header may come from
    // another section.
    margins.top = tableViewHeightForHeaderInSection(table, section) - heightOfTitle(title, table);
    header->contentView()->setLayoutMargins(margins);
    return header;
}

double RZMyDetailsViewController::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    constexpr double heightWithoutTitle = 6, aboveFirst = 34, aboveOthers = 16;
    const QString title = dataSource_->tableViewTitleForHeaderInSection(table, section);
    // Trimming affects only section 0. Untrimmed and without a title, that section gets 6 + 34 =
    // 40; a later section with a title of the minimum height gets 24 + 16 = 40 too.
    const double above = section > 0 ? aboveOthers : trimFirstSectionHeader_ ? 0 : aboveFirst;
    return (title.isEmpty() ? heightWithoutTitle : heightOfTitle(title, table)) + above;
}

// The rest is up to the sections.

double RZMyDetailsViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The table asks its delegate, so the sections' own row heights count only because they are
    // passed on here.
    return dataSource_->tableViewHeightForRowAtIndexPath(table, path);
}

void RZMyDetailsViewController::tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell,
                                                         const IndexPath &path)
{
    // The composed data source receives the table's own section and row numbers, which include the
    // extra sections on top.
    dataSource_->tableViewWillDisplayCell(table, cell, path);
}

void RZMyDetailsViewController::tableViewWillDisplayHeaderView(UITableView &table, UIView &header, int section)
{
    dataSource_->tableViewWillDisplayHeaderView(table, header, section);
}

void RZMyDetailsViewController::tableViewWillDisplayFooterView(UITableView &table, UIView &footer, int section)
{
    dataSource_->tableViewWillDisplayFooterView(table, footer, section);
}

void RZMyDetailsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // Without this, a tap on a row would end here and not reach the section that owns it.
    dataSource_->tableViewDidSelectRowAtIndexPath(table, path);
}
