/*
 * Extends the check-in form with a rating above the text and a sentence with a link to the terms
 * below the submit button. The base class asks for these parts through makeQuestions and
 * makeFootnote while it loads its view. The rating control exists from construction, so a score
 * can be set or read earlier. callback doesn't carry the score: the owner reads rating() and
 * text() itself.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/HotelReviewComposerViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Controls/RZRatingControl.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/PropertyPostViews.h"

static std::shared_ptr<UILabel> label(const QString &text, const QColor &color)
{
    return styledLabel(text, UIFont::systemFont(16, UIFontWeight::Medium), color, 0);
}

// The template names the link's place, with or without braces.
static AttributedString termsSentence()
{
    QString text = translatedStringForTag("ios_hp_write_review_terms_and_conditions_template");
    AttributedString sentence(text);
    // The form with braces must be tried first, because it contains the other. In "See
    // {terms_and_conditions}" it is found at 4; a search for the bare name would match at 5 and
    // leave the braces around the link.
    for (const QString place : {"{terms_and_conditions}", "terms_and_conditions"}) {
        const qsizetype start = text.indexOf(place);
        if (start < 0)
            continue;
        // The position was found in text, and it fits sentence because both still hold the same
        // characters. After the replacement they differ, so the loop has to stop. A template with
        // neither form is returned unchanged, without a link.
        sentence.replace(start, place.size(),
                         {translatedStringForTag("ios_hp_write_review_terms_and_conditions_link"),
                          {.link = ServerURLFunctions::termsPageURL().toString()}});
        break;
    }
    return sentence;
}

HotelReviewComposerViewController::HotelReviewComposerViewController(std::shared_ptr<const Hotel> hotel)
    : HotelCheckinComposerViewController(std::move(hotel),
                                         {.title = translatedStringForTag("ios_hp_write_review_title"),
                                          .barItem = translatedStringForTag("ios_hp_write_review_action_bar_item"),
                                          .submitButton = translatedStringForTag("ios_hp_write_review_action_button"),
                                          .placeholder = translatedStringForTag("ios_hp_write_review_placeholder")}),
      ratingControl_(std::make_shared<RZRatingControl>())
{
    addThinFrame(*ratingControl_);
}

std::optional<int> HotelReviewComposerViewController::rating() const
{
    // Empty as long as no score is selected, which is different from a score of 0.
    return ratingControl_->selectedRating();
}

void HotelReviewComposerViewController::setRating(std::optional<int> rating)
{
    ratingControl_->setSelectedRating(rating);
}

std::vector<std::shared_ptr<UIView>> HotelReviewComposerViewController::makeQuestions()
{
    const QString name = hotel().localizedName();
    const QString question = translatedStringForTag("ios_hp_write_review_rating_title", name);
    // The question is a separate label, so the control needs it too for a screen reader to say
    // what is being rated.
    ratingControl_->setAccessibilityLabel(question);
    const auto scale = rowOf({label(translatedStringForTag("ios_hp_write_review_min_rating"), resvanaGrayColor01()),
                              label(translatedStringForTag("ios_hp_write_review_max_rating"), resvanaGrayColor01())});
    // Pushes the two labels to opposite ends, below the lowest and the highest score.
    scale->setDistribution(UIStackViewDistribution::EqualSpacing);
    // Two rows, in this order: the base class places the text view right after the last one, so
    // the heading for the text must come last.
    return {columnOf({label(question, resvanaNavyBlueColor()), ratingControl_, scale}, 8),
            label(translatedStringForTag("ios_hp_write_review_textview_title", name), resvanaNavyBlueColor())};
}

std::shared_ptr<UIView> HotelReviewComposerViewController::makeFootnote()
{
    // A text view and not a label, so that the link can be tapped. For that it must not be
    // editable, and with scrolling off it takes the height of its text.
    auto footnote = std::make_shared<UITextView>();
    footnote->setEditable(false);
    footnote->setScrollEnabled(false);
    footnote->setBackgroundColor(Qt::transparent);
    footnote->setTintColor(resvanaBrightBlueColor());
    // The attributed text goes in before the font, colour and alignment, which then apply to the
    // whole sentence. Set the other way round, the new text would bring its own attributes and
    // override them.
    footnote->setAttributedText(termsSentence());
    footnote->setFont(resvanaBody());
    footnote->setTextColor(resvanaGrayColor01());
    footnote->setTextAlignment(TextAlignment::Center);
    return footnote;
}
