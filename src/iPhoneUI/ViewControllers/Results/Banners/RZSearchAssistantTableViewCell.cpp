/*
 * Shows a suggestion card and passes the user's answer to one of two callbacks. Construction sets
 * the cell's look, then load() obtains the views, blanks the texts and connects the buttons; the
 * text setters dereference those views, so they need load() to have run. The fields table names
 * the members that a layout can fill, and makeCard builds the same set of views in code. The
 * header row and the white card are optional in the table, the labels and buttons required.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchAssistantTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Results/Banners/AnswerButtons.h"

const SSVShippedLayout RZSearchAssistantTableViewCell::shippedLayout("RZSearchAssistantTableViewCell",
                                                                     &RZSearchAssistantTableViewCell::makeLayout);

RZSearchAssistantTableViewCell::RZSearchAssistantTableViewCell(UITableViewCellStyle style,
                                                               const QString &reuseIdentifier)
    : RZSearchAssistantTableViewCell("RZSearchAssistantTableViewCell", style, reuseIdentifier)
{
    load();
}

// Leaves out load(), because virtual calls made while a base class is under construction don't
// reach the subclass's fields(), and the subclass's members don't exist yet.
RZSearchAssistantTableViewCell::RZSearchAssistantTableViewCell(const QString &componentName, UITableViewCellStyle style,
                                                               const QString &reuseIdentifier)
    : SSVTableViewCell(componentName, style, reuseIdentifier)
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
}

const Fields &RZSearchAssistantTableViewCell::fields() const
{
    static const Fields table = SSVTableViewCell::fields().with({
        field("header", &RZSearchAssistantTableViewCell::header_),
        field("headerLabel", &RZSearchAssistantTableViewCell::headerLabel_).required(),
        field("titleLabel", &RZSearchAssistantTableViewCell::titleLabel_).required(),
        field("subtitleLabel", &RZSearchAssistantTableViewCell::subtitleLabel_).required(),
        field("yesButton", &RZSearchAssistantTableViewCell::yesButton_).required(),
        field("noButton", &RZSearchAssistantTableViewCell::noButton_).required(),
        field("whiteContentView", &RZSearchAssistantTableViewCell::whiteContentView_),
    });
    return table;
}

void RZSearchAssistantTableViewCell::load()
{
    loadServerSideView();
    // Empty texts put the card in a known state, with the header row hidden until a caller sets a
    // header.
    setHeaderText({});
    setTitleText({});
    setSubtitleText({});
    // The handler looks up the callback at tap time, so a block set or replaced later takes
    // effect, and a tap without one does nothing.
    yesButton_->onTap([this] {
        if (applyBlock_)
            applyBlock_();
    });
    noButton_->onTap([this] {
        if (nopeBlock_)
            nopeBlock_();
    });
}

std::shared_ptr<UIView> RZSearchAssistantTableViewCell::makeCard(const std::shared_ptr<UIView> &picture)
{
    constexpr double gap = 5, margin = 12;
    headerLabel_ = styledLabel(resvanaTitleMedium(), resvanaNavyBlueColor(), 0);
    titleLabel_ = styledLabel(resvanaBody(), resvanaGrayColor01(), 0);
    subtitleLabel_ = styledLabel(resvanaBodySmall(), resvanaGrayColor(), 0);
    const auto answers = std::make_shared<AnswerButtons>();
    yesButton_ = answers->firstButton();
    noButton_ = answers->secondButton();
    const auto header = rowOf({headerLabel_}, margin, UIStackViewAlignment::Center);
    if (picture)
        header->insertArrangedSubview(picture, 0);
    header_ = header;
    const auto column = columnOf({header_, titleLabel_, subtitleLabel_}, margin);

    const auto card = std::make_shared<UIView>();
    whiteContentView_ = card;
    card->setBackgroundColor(Qt::white);
    card->layer()->setCornerRadius(3);
    // Without clipping, the answers, which reach the card's edges, could cover its rounded
    // corners.
    card->setClipsToBounds(true);
    auto root = withMargins(card, {gap, gap, 0, gap});
    addConstrainedSubviews(*card, {column, answers});
    // The vertical constraints form a chain from the card's top to its bottom, which gives the
    // card its height: a column 60 high makes 12 + 60 + 12 = 84, plus the height of the answers.
    activate({
        column->top() == card->top() + margin,
        column->leading() == card->leading() + margin,
        column->trailing() == card->trailing() - margin,
        answers->top() == column->bottom() + margin,
        answers->leading() == card->leading(),
        answers->trailing() == card->trailing(),
        answers->bottom() == card->bottom(),
    });
    return root;
}

void RZSearchAssistantTableViewCell::setHeaderText(const QString &text)
{
    showOrHide(*headerLabel_, text);
    // Hides the whole row, so an empty header also hides the picture beside it. A layout may leave
    // the row out, hence the check.
    if (header_)
        header_->setHidden(text.isEmpty());
}

void RZSearchAssistantTableViewCell::setTitleText(const QString &text)
{
    showOrHide(*titleLabel_, text);
}

void RZSearchAssistantTableViewCell::setSubtitleText(const QString &text)
{
    showOrHide(*subtitleLabel_, text);
}

void RZSearchAssistantTableViewCell::setYesText(const QString &text)
{
    yesButton_->setTitle(text);
}

void RZSearchAssistantTableViewCell::setNoText(const QString &text)
{
    noButton_->setTitle(text);
}
