#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageRow.h"

// The space around a row without a date, a name or a footer.
struct MessageRowMargins
{
    double top;
    double bottom;

    // Bubbles of a run are closer together.
    static MessageRowMargins of(const P2GMessageRow &row);
};

// The frames of a row's parts in a cell of the given width. It measures rows and lays out cells, so a row's height
// always fits its content. The frames are those of a bubble on the left; mirror them for one on the right.
struct MessageRowLayout
{
    MessageRowLayout(const P2GMessageRow &row, double width) : MessageRowLayout(row, width, MessageRowMargins::of(row))
    {
    }
    MessageRowLayout(const P2GMessageRow &row, double width, const MessageRowMargins &margins);

    static constexpr double avatarSide = 35;
    static UIFont bodyFont() { return UIFont::preferredFont(UIFontTextStyle::Body); }
    static UIFont smallFont() { return UIFont::preferredFont(UIFontTextStyle::Footnote); }

    QRectF header, name, avatar;
    QRectF bubble, text, divider, decision, captionLine, caption; // all inside the bubble
    QRectF activity, footer;                                      // below the bubble
    QRectF action;                                                // beside it
    double height = 0;

private:
    void placeBubble(const P2GMessageRow &row, const QPointF &origin, double widest);
    void placeFooter(const P2GMessageRow &row, double widest);
};
