/*
 * Computes the frames of a message row from top to bottom: timestamp, name, avatar beside bubble,
 * then footer. A running y carries the position down to the bubble. placeBubble() must finish
 * before the action and the footer are placed, because both start from the bubble's frame. The
 * total height comes last, from whichever part is lowest.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/MessageRowLayout.h"

#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageText.h"

static constexpr double sideMargin = 8, gapBetweenParts = 4;
static constexpr double avatarGap = 6;
static constexpr double textInsetX = 12, textInsetY = 6;
static constexpr double spinnerSide = 13, fingertip = 44;
static constexpr double decisionHeight = 35, narrowestDecision = 200;

// Rounds up to whole points, so that a frame is never smaller than the text measured for it. Zero
// lines means no limit.
static QSizeF measure(const AttributedString &text, const UIFont &font, double width, int numberOfLines = 0)
{
    const QSizeF size = TextLayout(text, font, {.width = width, .numberOfLines = numberOfLines}).size();
    return {std::ceil(size.width()), std::ceil(size.height())};
}

MessageRowMargins MessageRowMargins::of(const P2GMessageRow &row)
{
    // Two bubbles of a run are 1 + 1 = 2 apart, and a new run starts 1 + 5 = 6 below a row without
    // a footer.
    return {row.isFirstOfRun() ? 5.0 : 1.0, 1};
}

MessageRowLayout::MessageRowLayout(const P2GMessageRow &row, double width, const MessageRowMargins &margins)
{
    const double lineWidth = width - 2 * sideMargin;
    double y = margins.top;
    // Places a single line over the full width and moves y below it. The header passes 8 and so
    // ignores the top margin; the name passes the current y.
    const auto addLine = [&](QRectF &line, const QString &text, double above) {
        line = {sideMargin, above, lineWidth, measure(text, smallFont(), lineWidth, 1).height()};
        y = line.bottom() + gapBetweenParts;
    };
    if (row.displaysTimestampHeader)
        addLine(header, timestampStringForMessage(*row.message), 8);
    if (row.showName && !row.message->senderName.isEmpty())
        addLine(name, row.message->senderName, y);

    const bool hasAvatar = !row.isViewersMessage();
    // Set for the viewer's own messages too. There hasAvatar only keeps the bubble from moving
    // aside.
    avatar = {sideMargin, y, avatarSide, avatarSide};
    const double x = hasAvatar ? avatar.right() + avatarGap : sideMargin;
    // At a width of 320, 85% is 272, which leaves 224 for a bubble beside an avatar and 266 for
    // one without.
    placeBubble(row, {x, y}, std::floor(0.85 * width) - (hasAvatar ? 48 : 6));
    // A text 18 high gives a bubble of 18 + 12 = 30. It grows to 35 to match the avatar, and the
    // text is centred at y + 8.5.
    if (hasAvatar && bubble.height() < avatarSide) {
        text.moveTop(y + (avatarSide - text.height()) / 2);
        bubble.setHeight(avatarSide);
    }
    // Needs the final bubble height, or the touch area would sit off centre.
    action = {bubble.right(), bubble.center().y() - fingertip / 2, fingertip, fingertip};
    height = bubble.bottom() + margins.bottom;
    if (row.footer.isEmpty())
        return;
    placeFooter(row, width - sideMargin - x);
    // With a footer, this gap replaces the bottom margin.
    height = footer.bottom() + gapBetweenParts;
}

void MessageRowLayout::placeBubble(const P2GMessageRow &row, const QPointF &origin, double widest)
{
    const AttributedString said = messageStringForMessage(*row.message);
    const double textRoom = widest - 2 * textInsetX;
    text = {origin + QPointF(textInsetX, textInsetY), measure(said, bodyFont(), textRoom)};
    // A negative position means no divider. Otherwise it runs through the middle of the line that
    // contains the position, so this layout must use the same font and width as the measurement
    // above.
    if (const qsizetype position = dividerPositionInMessage(*row.message); position >= 0) {
        for (const TextLayout::Line &line : TextLayout(said, bodyFont(), {.width = textRoom}).lines()) {
            if (line.start <= position && position < line.end)
                divider = {text.left(), text.top() + std::round(line.frame.center().y()), text.width(), 1};
        }
    }
    double bottom = text.bottom() + textInsetY, contentWidth = text.width();
    if (row.decision != P2GMessageDecision::None) {
        // Widens a short text to 200 for the buttons, but not beyond the room there is: with an
        // avatar in a row 300 wide, that is 255 - 48 - 24 = 183.
        contentWidth = std::max(contentWidth, std::min(narrowestDecision, textRoom));
        decision = {text.left(), text.bottom() + gapBetweenParts, 0, decisionHeight};
        bottom = decision.bottom() + textInsetY;
    }
    if (!row.caption.isEmpty()) {
        const QSizeF size = measure(row.caption, resvanaBodySmall(), textRoom);
        contentWidth = std::max(contentWidth, size.width());
        // One device pixel high. The width follows below, once it is known.
        captionLine = {text.left(), bottom, 0, 1 / UIScreen::main().scale()};
        caption = {{text.left(), bottom + 1 + gapBetweenParts}, size};
        bottom = caption.bottom() + gapBetweenParts;
    }
    // Widths are set only now because the buttons and the caption can still widen the content. A
    // decision, divider or caption that the row lacks keeps a height of zero.
    decision.setWidth(contentWidth);
    captionLine.setWidth(contentWidth);
    // The texts span the bubble, and begin at the side of their reading direction.
    text.setWidth(contentWidth);
    caption.setWidth(contentWidth);
    divider.setWidth(contentWidth);
    bubble = {origin, QSizeF(contentWidth + 2 * textInsetX, bottom - origin.y())};
}

void MessageRowLayout::placeFooter(const P2GMessageRow &row, double widest)
{
    double x = bubble.left();
    const double y = bubble.bottom() + gapBetweenParts;
    if (row.sendingStatus == P2GMessageSendingStatus::Sending) {
        activity = {x, y, spinnerSide, spinnerSide};
        x = activity.right() + gapBetweenParts;
    }
    // Beside a spinner the footer starts 13 + 4 = 17 further in and gets that much less width.
    footer = {{x, y}, measure(row.footer, smallFont(), widest - (x - bubble.left()))};
    // The spinner is centred only here, since the footer's height depends on how its text wraps.
    activity.moveTop(footer.center().y() - spinnerSide / 2);
}
