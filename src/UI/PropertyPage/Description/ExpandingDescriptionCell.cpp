/*
 * Switches one text view between a short and a full form of the description. A new text and a tap
 * both go through setExpanded, which picks the form to show, while setWaiting swaps the text for
 * the spinner. The row's height follows from the constraints, so the table has to measure it again
 * after a tap.
 */
#include "UI/PropertyPage/Description/ExpandingDescriptionCell.h"

#include "Core/Localization/LabelText.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DesignSystem/Labels/RZExpandingTextWithTitleView.h"
#include "UI/PropertyPage/PageLayout.h"

static QString inOneParagraph(const QString &text)
{
    QString joined;
    // Each paragraph loses its outer spaces and its repeated inner ones: "Near  the river "
    // becomes "Near the river".
    for (const QString &paragraph : text.split('\n'))
        joined = joinedTexts(joined, paragraph.simplified());
    return joined;
}

ExpandingDescriptionCell::ExpandingDescriptionCell()
    : textView_(std::make_shared<RZExpandingTextWithTitleView>(bounds())),
      spinner_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setClipsToBounds(true);
    textView_->setHideTitle(true);
    textView_->setXMargins(pageMargin);
    textView_->setYMargins(pageRowInsets.top);
    // Stays hidden until setWaiting(false), and taps are ignored until then.
    textView_->setHidden(true);

    UIView &content = *contentView();
    addConstrainedSubviews(content, {textView_, spinner_});
    // The text keeps its own height while the row's height is animated.
    activate({
        textView_->top() == content.top(),
        textView_->leading() == content.leading(),
        textView_->trailing() == content.trailing(),
        (textView_->bottom() == content.bottom()).withPriority(UILayoutPriorityDefaultLow),
        spinner_->centerX() == content.centerX(),
        spinner_->centerY() == content.centerY(),
    });
    // Only created here. setWaiting turns it on, so that the row has room for the spinner while
    // the text may still be empty.
    waitingHeight_ = textView_->height() >= 110;
}

void ExpandingDescriptionCell::setHotelDescription(const QString &description)
{
    // The exchange returns the old text. The same text again changes nothing, and a new one keeps
    // the expanded state.
    if (std::exchange(description_, description) != description)
        setExpanded(textView_->expanded());
}

void ExpandingDescriptionCell::setExpanded(bool expanded)
{
    // Paragraph breaks would waste the few collapsed lines.
    textView_->infoLabel()->setText(expanded ? description_ : inOneParagraph(description_));
    textView_->setExpanded(expanded);
}

void ExpandingDescriptionCell::setWaiting(bool isWaiting)
{
    textView_->setHidden(isWaiting);
    waitingHeight_->setActive(isWaiting);
    if (isWaiting)
        spinner_->startAnimating();
    else
        spinner_->stopAnimating();
}

void ExpandingDescriptionCell::toggleExpanded(UITableView &table)
{
    if (textView_->isHidden())
        return;
    const bool expands = !textView_->expanded();
    setExpanded(expands);
    if (trackVariant("hp_improve_description_expanding_animation") != 0) {
        // An empty pair of updates makes the table measure its rows again and animate the change,
        // without reloading the cells.
        table.beginUpdates();
        table.endUpdates();
    } else {
        // Collapsing a row whose top has scrolled out of view would leave the user further down
        // the page. With the top at 300 and the offset at 700, the table goes back to 300.
        if (!expands && frame().top() < table.contentOffset().y())
            table.setContentOffset({0, frame().top()});
        table.reloadData();
    }

    // Sent for both kinds of update, and named after the new state.
    const QString event = expands ? "expand_hotel_info" : "collapse_hotel_info";
    EventLog::skrell(event, {{"info_type_id", shortDescriptionType}});
    GoogleAnalyticsHelper::trackEvent(event, "hotel_view");
}
