/*
 * Builds one step of a request from up to three texts, a picker wheel and a confirm button, and
 * reports the outcome through two handlers. The wheel gets its rows from step_.optionsList through
 * the data source and delegate methods of the controller itself. The back button and Escape both
 * end in cancel_, while the confirm button passes the selected row to pick_. Both handlers have to
 * be set before the user can act, because they are called without a check.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Pickers/P2GRequestSinglePickerViewController.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/Pickers/UIPickerView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Buttons/P2GSpecialRequestKeyboardButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QKeyEvent>

static std::shared_ptr<UILabel> pickerText(const QString &text, const UIFont &font, const QColor &color)
{
    const auto label = centeredLabel(text, font, color);
    // An empty text is hidden rather than left out, so the column has the same three labels for
    // each step and the index used to reorder them holds.
    label->setHidden(text.isEmpty());
    return label;
}

void P2GRequestSinglePickerViewController::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor04());
    const auto headerLabel = pickerText(step_.headerTitle, resvanaSubtitleMedium(), resvanaGrayColor01());
    const auto stepTextLabel = pickerText(step_.stepText, resvanaBodySmall(), resvanaGrayColor());
    const auto extraInfoLabel = pickerText(step_.extraInfoText, resvanaBodySmall(), resvanaGrayColor());
    headerLabel->setAccessibilityTraits(TraitHeader);
    const auto texts = columnOf({stepTextLabel, headerLabel, extraInfoLabel});
    // The label is already in the column, so this moves it: step, header, extra becomes header,
    // step, extra.
    if (step_.isStepTextBelow)
        texts->insertArrangedSubview(stepTextLabel, 1);

    const auto pickerView = std::make_shared<UIPickerView>();
    pickerView->setDataSource(this);
    pickerView->setDelegate(this);
    pickerView->setAccessibilityLabel(step_.headerTitle);
    // With the lowest priority, the wheel is what shrinks when there is too little height; the
    // texts and the button keep theirs.
    pickerView->setContentCompressionResistancePriority(1, UILayoutConstraintAxis::Vertical);
    const auto back = backButton(resvanaFontWithSize(20), resvanaBrightBlueColor());
    const auto nextButton = std::make_shared<P2GSpecialRequestKeyboardButton>();
    nextButton->setTitleAndSubtitle(step_.buttonTitle);
    // Without options there is no row to confirm.
    nextButton->setEnabled(!step_.optionsList.isEmpty());
    ignoreHastyTaps(*nextButton);
    back->onTap([this] { cancel_(); });
    // The row is read at the tap, not when the handler is made. The wheel can be captured by
    // reference because it sits in the same view as the button.
    nextButton->onTap([this, &pickerView = *pickerView] { pick_(pickerView.selectedRowInComponent(0)); });

    addConstrainedSubviews(*view(), {back, texts, pickerView, nextButton});
    // The wheel starts at the lower of two edges: the end of the texts, or 36 points down (44 for
    // the back button less 8). Texts that end at 26 put it at 36, and texts that end at 56 put it
    // at 56. The equality has a lower priority, so it only pulls the wheel up as far as both
    // limits allow.
    activate({
        back->leading() == view()->leading(),
        back->top() == view()->top(),
        back->width() == 44,
        back->height() == 44,
        texts->leading() == back->trailing(),
        texts->trailing() == view()->trailing() - 44,
        texts->top() == view()->top() + 6,
        pickerView->top() >= texts->bottom(),
        pickerView->top() >= back->bottom() - 8,
        (pickerView->top() == texts->bottom()).withPriority(UILayoutPriorityDefaultHigh),
        pickerView->leading() == view()->leading(),
        pickerView->trailing() == view()->trailing(),
        nextButton->top() == pickerView->bottom(),
        nextButton->leading() == view()->leading() + 10,
        nextButton->trailing() == view()->trailing() - 10,
        nextButton->height() == 40,
        nextButton->bottom() == view()->bottom() - 10,
    });
    // For an empty list the default index 0 fails the test, since 0 is not below 0, and no row is
    // selected.
    if (step_.selectedOptionIndex < step_.optionsList.size())
        pickerView->selectRow(step_.selectedOptionIndex, 0);
}

// Escape goes back to the list of requests. Otherwise it would hide the step, and the list with it.
bool P2GRequestSinglePickerViewController::keyPressed(const QKeyEvent &event)
{
    if (event.key() != Qt::Key_Escape)
        return UIViewController::keyPressed(event);
    cancel_();
    return true;
}
