/*
 * Creates and styles labels with the brand's fonts and colours. The named styles and the builders
 * set both through one helper, and the richer builders extend the simpler ones: a centred label is
 * a styled label with unlimited lines. Builders that take a string set it once, while those that
 * take a tag leave the text to showTranslation. The free cancellation tag is the only label here
 * that is sized before it is returned; the others leave that to the caller's layout.
 */
#include "UI/DesignSystem/Labels/LabelStyles.h"

#include "UI/DesignSystem/Labels/LabelMeasuring.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Touches nothing but the font and the colour, so a label can be restyled after its line count and
// alignment are set.
static void style(UILabel &label, const UIFont &font, const QColor &color)
{
    label.setFont(font);
    label.setTextColor(color);
}

void styleNavyBody(UILabel &label)
{
    style(label, resvanaBody(), resvanaNavyBlueColor());
}
void styleNavyBodyLight(UILabel &label)
{
    style(label, resvanaBodyLight(), resvanaNavyBlueColor());
}
void styleNavyTitleLight(UILabel &label)
{
    style(label, resvanaTitleLight(), resvanaNavyBlueColor());
}
void styleNavyTitle(UILabel &label)
{
    style(label, resvanaTitle(), resvanaNavyBlueColor());
}
void styleNavySubtitleLight(UILabel &label)
{
    style(label, resvanaSubtitleLight(), resvanaNavyBlueColor());
}
void styleNavySubtitle(UILabel &label)
{
    style(label, resvanaSubtitle(), resvanaNavyBlueColor());
}
void styleBrightBlueBodyMedium(UILabel &label)
{
    style(label, resvanaBodyMedium(), resvanaBrightBlueColor());
}

std::shared_ptr<UILabel> styledLabel(const UIFont &font, const QColor &color, int numberOfLines)
{
    auto label = std::make_shared<UILabel>();
    style(*label, font, color);
    label->setNumberOfLines(numberOfLines);
    return label;
}

std::shared_ptr<UILabel> styledLabel(const QString &text, const UIFont &font, const QColor &color, int numberOfLines)
{
    auto label = styledLabel(font, color, numberOfLines);
    label->setText(text);
    return label;
}

std::shared_ptr<UILabel> styledLabel(TranslationTag text, const UIFont &font, const QColor &color, int numberOfLines)
{
    auto label = styledLabel(font, color, numberOfLines);
    // The tag goes to showTranslation because a text set just once would stay in the old language.
    showTranslation(*label, text);
    return label;
}

std::shared_ptr<UILabel> centeredLabel(const QString &text, const UIFont &font, const QColor &color)
{
    auto label = styledLabel(text, font, color, 0);
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

std::shared_ptr<UILabel> centeredLabel(TranslationTag text, const UIFont &font, const QColor &color)
{
    auto label = styledLabel(text, font, color, 0);
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

// Sets the hidden state on each call, so a label hidden for an empty text returns with the next
// one that isn't empty. It also overrides a hidden state set elsewhere, and a text set directly on
// the label would not bring it back.
void showOrHide(UILabel &label, const AttributedString &text)
{
    label.setAttributedText(text);
    label.setHidden(text.isEmpty());
}

std::shared_ptr<RZInsetLabel> badgeLabel(const UIFont &font, const QColor &background, const UIEdgeInsets &insets,
                                         double cornerRadius)
{
    auto label = std::make_shared<RZInsetLabel>();
    style(*label, font, Qt::white);
    label->setTextInsets(insets);
    label->setBackgroundColor(background);
    label->layer()->setCornerRadius(cornerRadius);
    // The corner radius alone doesn't stop the label's drawing from covering the rounded corners;
    // clipping does.
    label->setClipsToBounds(true);
    return label;
}

std::shared_ptr<UILabel> freeCancellationLabel()
{
    // The insets leave 4 points above and below the text and 7 at each side.
    auto label = badgeLabel(resvanaBodyBold(), resvanaGreenColor(), {4, 7, 4, 7}, 4);
    showTranslation(*label, "free_cancellation");
    label->setTextAlignment(TextAlignment::Center);
    // The size depends on the font, insets and text, so this comes after them.
    sizeToFitIntegral(*label);
    return label;
}
