/*
 * Shows text with tappable links. setAttributedText() adds the detected links to those already in
 * the text and styles them all, and the label's stored text is then the single source for finding
 * a link again. Taps look up the link under the finger and accessibility activation takes the
 * first one; both hand it to openMessageLink(), which decides by the scheme.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GLinkLabel.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Text/DetectedLinks.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/Web/MailComposer.h"

#include <QUrl>

// The text comes from other people, so no other kind of address is opened.
static void openMessageLink(const QString &link)
{
    const QUrl url(link);
    // QUrl turns the scheme into lower case, so "HTTPS" matches as well. A link without a scheme
    // matches none of the three and is ignored.
    const bool isMail = url.scheme() == "mailto";
    if (!isMail && url.scheme() != "https" && url.scheme() != "http")
        return;
    // Logs the kind of link, not its address, and only for links that pass the check.
    EventLog::skrell("p2g_link_tapped", {{"type", isMail ? "email" : "url"}});
    if (isMail)
        showMailComposer(url);
    else
        UIApplication::shared().openURL(url);
}

P2GLinkLabel::P2GLinkLabel()
    : messageTap_(std::make_shared<UITapGestureRecognizer>([this] {
          // The recogniser is read when the tap arrives, by which time the member has been set.
          if (const auto link = linkAt(messageTap_->locationIn(this)))
              openMessageLink(*link);
      }))
{
    setNumberOfLines(0);
    setLineBreakMode(LineBreakMode::WordWrapping);
    setUserInteractionEnabled(true);
    addGestureRecognizer(messageTap_);
}

void P2GLinkLabel::setAttributedText(const AttributedString &text)
{
    AttributedString shown = text;
    // The flag is read only here, so setDetectsLinks() has to be called before the text is set.
    if (detectsLinks_) {
        for (const DetectedLink &link : detectLinks(text.string()))
            shown.addAttributes(link.start, link.length, {.link = link.url});
    }
    // Runs after the detection, so that detected links and those that came with the text look the
    // same.
    for (const AttributedString::Run &run : shown.runs()) {
        if (run.attributes.link)
            shown.addAttributes(run.start, run.length,
                                {.color = tintColor(), .underline = true, .underlineColor = tintColor()});
    }
    UILabel::setAttributedText(shown);
}

std::optional<QString> P2GLinkLabel::linkAt(const QPointF &point) const
{
    // The layout that the label paints, which is centred vertically.
    const TextLayout layout(attributedText(), font(),
                            {.width = bounds().width(),
                             .alignment = textAlignment(),
                             .lineBreakMode = lineBreakMode(),
                             .isRightToLeft = isRightToLeft()});
    // Converts the point from the label to the layout. With a label 100 high and a text 60 high
    // the offset is 20, so a tap at y = 30 is looked up at y = 10.
    return layout.linkAt(point - QPointF(0, (bounds().height() - layout.size().height()) / 2));
}

std::optional<QString> P2GLinkLabel::firstLink() const
{
    for (const AttributedString::Run &run : attributedText().runs()) {
        if (run.attributes.link)
            return run.attributes.link;
    }
    return {};
}

bool P2GLinkLabel::gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer)
{
    // The label's own tap begins only on a link, which leaves touches elsewhere to other views.
    // Other recognisers aren't held back.
    return &recognizer != messageTap_.get() || linkAt(recognizer.locationIn(this));
}

bool P2GLinkLabel::accessibilityActivate()
{
    // Activation has no touch point, so the first link stands for the whole label. Without one,
    // the result is false.
    const auto link = firstLink();
    if (link)
        openMessageLink(*link);
    return link.has_value();
}

unsigned P2GLinkLabel::defaultAccessibilityTraits() const
{
    // Matches accessibilityActivate(): the label is announced as a link exactly when there is one
    // to activate.
    return firstLink() ? TraitLink : TraitStaticText;
}
