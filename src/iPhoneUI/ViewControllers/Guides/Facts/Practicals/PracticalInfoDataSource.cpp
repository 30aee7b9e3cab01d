/*
 * Provides a table section whose header and rows are built in advance instead of being dequeued.
 * Subclasses hand over their cells with addCard(), and the order of those calls is the order of
 * the rows.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoDataSource.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

PracticalInfoDataSource::PracticalInfoDataSource(TranslationTag title, const QString &tapEvent)
    : tapEvent_(tapEvent), headerView_(std::make_shared<UIView>())
{
    constexpr double margin = 16;
    const auto label = styledLabel(title, resvanaSubtitleMedium(), resvanaGrayColor());
    label->setAccessibilityTraits(TraitHeader);
    addFillingSubview(*headerView_, label, {margin, margin, margin, margin});
}

void PracticalInfoDataSource::addCard(const std::shared_ptr<UITableViewCell> &card)
{
    // The cell itself is clear, so that only the card within it stands out from the table.
    card->setBackgroundColor(Qt::transparent);
    // Taps are still reported with this style; they just leave no highlight.
    card->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cards_.push_back(card);
}

void PracticalInfoDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // A row that stayed selected might not report the next tap.
    table.deselectRowAtIndexPath(path, false);
    // The currency section passes an empty event, so its taps aren't logged.
    if (!tapEvent_.isEmpty())
        GoogleAnalyticsHelper::trackEvent(tapEvent_, "Cityguide Practicals");
}
