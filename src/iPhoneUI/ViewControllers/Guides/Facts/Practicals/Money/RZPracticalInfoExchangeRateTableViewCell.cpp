/*
 * Shows two amounts with their currencies and passes taps and typing on to the owner. The
 * constructor builds a box for each side and records its button and field in boxes_, where show()
 * and the editing callbacks find them. Typing isn't converted key by key: the text goes to
 * amountEntered when the editing ends, and the owner is expected to answer with show(), which
 * rewrites both fields.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZPracticalInfoExchangeRateTableViewCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoCard.h"

RZPracticalInfoExchangeRateTableViewCell::RZPracticalInfoExchangeRateTableViewCell(Actions actions)
    : actions_(std::move(actions)), lastUpdatedLabel_(styledLabel(resvanaSubtitleThin(), resvanaNavyBlueColor()))
{
    // A long text shrinks to as little as 70 % of its size before it is cut off.
    lastUpdatedLabel_->setMinimumScaleFactor(0.7);
    // One bar serves both fields, since only one of them can be edited at a time.
    const auto doneBar = makeDoneBar();
    const auto card = makePracticalInfoCard();
    addFillingSubview(*card, columnOf({makeBox(Side::From, doneBar), makeBox(Side::To, doneBar), lastUpdatedLabel_}, 8),
                      {practicalInfoPadding, practicalInfoPadding, practicalInfoPadding, practicalInfoPadding});
    addFillingSubview(*contentView(), card, {0, practicalInfoMargin, 1, practicalInfoMargin});
}

// The decimal keypad has no return key, so this bar offers a way to finish. The flexible space
// pushes the button to the far end.
std::shared_ptr<UIView> RZPracticalInfoExchangeRateTableViewCell::makeDoneBar()
{
    const auto bar = std::make_shared<UIToolbar>();
    bar->setItems({std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace),
                   barButton("done", guarded(this, [this] { endEditing(); }))});
    bar->sizeToFit();
    return bar;
}

std::shared_ptr<UIView> RZPracticalInfoExchangeRateTableViewCell::makeBox(Side side,
                                                                          const std::shared_ptr<UIView> &doneBar)
{
    constexpr double height = 44, margin = 12;
    const auto currency = std::make_shared<UIButton>();
    // The order matters: ending the editing calls textFieldDidEndEditing(), so the amount is
    // entered under the old currency before the owner lets the user choose another.
    currency->onTap([this, side] {
        endEditing(); // converts what has been typed
        actions_.currencyTapped(side);
    });
    keepNaturalWidth(*currency);

    const auto amount = std::make_shared<UITextField>();
    amount->setFont(resvanaTitleThin());
    amount->setTextColor(resvanaNavyBlueColor());
    amount->setTextAlignment(trailingAlignment(*amount));
    amount->setKeyboardType(UIKeyboardType::DecimalPad);
    amount->setInputAccessoryView(doneBar);
    // The cell is the delegate of both fields, so the callbacks have to find out which side they
    // are called for.
    amount->setDelegate(this);
    // Without this, the delayed selection could select the first digit typed, and the second digit
    // would replace it.
    amount->on(EditingChanged, [this] { selectionDelay_.end(); });
    // show() uses the controls of both sides, so both boxes must be made before its first call.
    boxes_[side] = {currency, amount};

    const auto box = std::make_shared<UIView>();
    box->layer()->setCornerRadius(3);
    // One physical pixel: a third of a point on a screen with scale 3.
    box->layer()->setBorderWidth(1 / UIScreen::main().scale());
    box->layer()->setBorderColor(Qt::lightGray);
    addFillingSubview(*box, rowOf({currency, amount}, margin), {0, margin, 0, margin});
    activate({box->height() == height});
    return box;
}

static AttributedString withChevron(const QString &currency)
{
    constexpr QChar chevron(0xe687);
    AttributedString title(prefixBidiForString(currency) + prefixBidiForString(" "),
                           {.font = resvanaTitleThin(), .color = resvanaBrightBlueColor()});
    // The chevron is a glyph of the icon font, so it needs attributes other than those of the text
    // before it.
    title.append(AttributedString(chevron, {.font = cityGuideFontWithSize(20), .color = resvanaBrightBlueColor()}));
    return title;
}

void RZPracticalInfoExchangeRateTableViewCell::show(const GuideCurrencyConverter &converter)
{
    for (const Side side : {Side::From, Side::To}) {
        const CurrencyCode &currency = converter.currency(side);
        // A side without a currency gets a translated placeholder. It is also the spoken name of
        // the button and the field.
        const QString name =
            currency ? currency.code() : translatedStringForTag("ios_guides_practical_info_currency_x");
        boxes_[side].currency->setAttributedTitle(withChevron(name));
        boxes_[side].currency->setAccessibilityLabel(name);
        boxes_[side].amount->setAccessibilityLabel(name);
        // Also overwrites the field that was just edited, so both amounts come from the converter.
        boxes_[side].amount->setText(converter.text(side));
    }
}

void RZPracticalInfoExchangeRateTableViewCell::textFieldDidBeginEditing(UITextField &field)
{
    // What is typed replaces the former amount. The tap that began the editing still places the caret, so the amount is
    // selected again afterwards, unless something has been typed by then.
    field.selectAll();
    // The callback refers to the field itself, which boxes_ keeps alive as long as the cell.
    selectionDelay_ = Clock::after(0, [&field] { field.selectAll(); });
}

void RZPracticalInfoExchangeRateTableViewCell::textFieldDidEndEditing(UITextField &field)
{
    // Told apart by address. Whatever isn't the From field counts as the To field, so a third
    // field would need a case of its own.
    const Side side = &field == boxes_[Side::From].amount.get() ? Side::From : Side::To;
    actions_.amountEntered(side, field.text());
}

bool RZPracticalInfoExchangeRateTableViewCell::textFieldShouldReturn(UITextField &field)
{
    // Giving up the focus ends the editing, so the return key of a hardware keyboard converts the
    // amount just as the bar's button does.
    field.resignFirstResponder();
    // The key has been dealt with, so the field needn't act on it.
    return false;
}
