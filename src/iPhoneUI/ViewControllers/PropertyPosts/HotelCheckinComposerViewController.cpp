/*
 * Collects a text about a property in a form and reports through callback whether it was
 * submitted. The constructor creates the text view, placeholder and bar buttons, so the text can
 * be set or read before the view is loaded. loadView later arranges them in a scrolling column,
 * with room for a subclass's questions and footnote. The cancel button and both submit buttons end
 * in complete.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/HotelCheckinComposerViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/PropertyPostViews.h"

static constexpr double margin = 16;

// Passes the check-in texts to the protected constructor, which a subclass calls with its own.
HotelCheckinComposerViewController::HotelCheckinComposerViewController(std::shared_ptr<const Hotel> hotel)
    : HotelCheckinComposerViewController(std::move(hotel),
                                         {.title = translatedStringForTag("ios_hp_check_in_title"),
                                          .barItem = translatedStringForTag("ios_hp_check_in_action_bar_item"),
                                          .submitButton = translatedStringForTag("ios_hp_check_in_action_button"),
                                          .placeholder = translatedStringForTag("ios_hp_check_in_placeholder")})
{
}

HotelCheckinComposerViewController::HotelCheckinComposerViewController(std::shared_ptr<const Hotel> hotel,
                                                                       const Texts &texts)
    : hotel_(std::move(hotel)), submitButtonTitle_(texts.submitButton), textView_(std::make_shared<UITextView>()),
      placeholderLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor02(), 0))
{
    setTitle(texts.title);
    UINavigationItem &bar = navigationItem(*this);
    bar.setLeftBarButtonItem(cancelBarButton([this] { complete(false); }));
    bar.setRightBarButtonItem(
        std::make_shared<UIBarButtonItem>(texts.barItem, UIBarButtonItemStyle::Done, [this] { complete(true); }));

    constexpr double textInset = 8;
    textView_->setAccessibilityLabel(texts.placeholder);
    textView_->setFont(resvanaSubtitle());
    textView_->setTextColor(resvanaNavyBlueColor());
    textView_->setTextContainerInset({textInset, textInset, textInset, textInset});
    // Without this padding the text starts exactly at the inset of 8, where loadView also puts the
    // placeholder. The inset is written in both places, so a change has to be made in both or the
    // typed text and the placeholder no longer line up.
    textView_->setLineFragmentPadding(0);
    textView_->setDelegate(this);
    addThinFrame(*textView_);
    placeholderLabel_->setText(texts.placeholder);
    // The text view has the same words as its accessibility label, so a screen reader would
    // otherwise meet them twice.
    placeholderLabel_->setIsAccessibilityElement(false);
    // The placeholder lies over the text view, and taps on it have to reach the text view to start
    // editing.
    placeholderLabel_->setUserInteractionEnabled(false);
}

QString HotelCheckinComposerViewController::text() const
{
    return textView_->text();
}

void HotelCheckinComposerViewController::setText(const QString &text)
{
    textView_->setText(text);
    // The delegate methods of this class react to the start and end of editing, not to a text set
    // from code, so the placeholder is updated here.
    updatePlaceholder();
}

void HotelCheckinComposerViewController::complete(bool isSubmitted)
{
    // The owner may close the screen inside callback and drop the last reference to it. This copy
    // keeps the controller, and with it the running callback, alive until the call returns. It
    // requires the controller to be held by a shared_ptr.
    const auto keptAlive = shared_from_this();
    // Ends editing and sends the keyboard away before the owner takes over. This happens even if
    // no callback is set.
    textView_->resignFirstResponder();
    if (callback)
        callback(isSubmitted);
}

void HotelCheckinComposerViewController::loadView()
{
    constexpr double textHeight = 120, textInset = 8;
    std::vector<std::shared_ptr<UIView>> rows{makeHeader()};
    // makeQuestions and makeFootnote are virtual, so they are called here and not in the
    // constructor, where the subclass's versions would not be reached yet.
    std::ranges::move(makeQuestions(), std::back_inserter(rows));
    rows.insert(rows.end(), {textView_, makeSubmitButton()});
    // A null footnote must not become a row.
    if (auto footnote = makeFootnote())
        rows.push_back(std::move(footnote));
    const auto column = columnOf(std::move(rows), margin);

    const auto scroll = std::make_shared<UIScrollView>();
    scroll->setBackgroundColor(resvanaGrayColor05());
    scroll->setAlwaysBounceVertical(true);
    addFillingSubview(*scroll, column, {margin, margin, margin, margin});
    // Added as an overlay, not as a row of the column, so it takes up no space and can sit on top
    // of the text view.
    addConstrainedSubviews(*column, {placeholderLabel_});
    // The column's width excludes the margins on both sides: 288 in a scroll view of 320. That
    // keeps scrolling vertical. The trailing limit makes a long placeholder wrap inside the frame.
    activate({column->width() == scroll->width() - 2 * margin, textView_->height() == textHeight,
              placeholderLabel_->top() == textView_->top() + textInset,
              placeholderLabel_->leading() == textView_->leading() + textInset,
              placeholderLabel_->trailing() <= textView_->trailing() - textInset});
    // Kept in a member so that the adjustment for the keyboard lasts as long as the screen.
    keyboardInset_ = insetForKeyboard(*scroll);
    setView(scroll);
}

void HotelCheckinComposerViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Text left over from a former user is not announced, since the owner might otherwise keep it
    // for whoever is signed in now.
    if (willDisappear && !isOfFormerUser())
        willDisappear();
}

std::shared_ptr<UIView> HotelCheckinComposerViewController::makeHeader() const
{
    constexpr double pictureSide = 60;
    const auto picture = std::make_shared<URLImageView>();
    picture->setPhoto(std::make_shared<URLImage>(mainPicture60URL(*hotel_).URL));
    picture->setPlaceholderImage(UIImage::named("placeholderroomsnew1"));
    // Filling the square can make a picture that isn't square spill over its edges, which the
    // clipping below cuts off.
    picture->setFill(true);
    picture->setClipsToBounds(true);
    picture->loadImage();
    activate({picture->width() == pictureSide, picture->height() == pictureSide});

    const auto name = styledLabel(hotel_->localizedName(), resvanaTitleMedium(), resvanaNavyBlueColor(), 0);
    const auto kind = makeStarsOrType(*hotel_, resvanaGrayColor01());
    return rowOf({picture, columnOf({name, kind}, 4, UIStackViewAlignment::Leading)}, 12, UIStackViewAlignment::Center);
}

std::shared_ptr<UIView> HotelCheckinComposerViewController::makeSubmitButton()
{
    auto button = makePropertyPostButton(submitButtonTitle_);
    button->onTap([this] { complete(true); });
    return button;
}

void HotelCheckinComposerViewController::updatePlaceholder()
{
    // The placeholder goes as soon as editing starts, even while the field is empty, and returns
    // if editing ends without text.
    placeholderLabel_->setHidden(textView_->hasText() || textView_->isEditing());
}
