/*
 * Fills catalogue sheets with sample messages, so that the messaging views can be seen in their
 * different states without a real conversation. written() and answered() make the two sides of the
 * talk, cellFor() turns a row description into a finished cell, and addRows() puts cells into a
 * table on the sheet. Each show function calls card() before it adds the views that belong to that
 * card.
 */
#include "Core/Messaging/Entities/P2GLocalMessage.h"
#include "Core/Messaging/Entities/P2GRemoteMessage.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/DesignSystem/Icons/FontIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GBubbleView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageText.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GPlainTextMessageViewCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GSpecialRequestSendingProgressCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GAccessoryTabView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Standalone/P2GMessageCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Standalone/P2GMessageTableViewCell.h"

namespace {

using enum P2GMessageRowPosition;

// A line from the guest's side, made from its text alone.
std::shared_ptr<P2GMessage> written(const QString &text)
{
    return std::make_shared<P2GLocalMessage>(text);
}

// A line from the hotel. A remote message is created blank, so the sender, type and time are
// filled in here. Without a second argument the translation stays empty.
std::shared_ptr<P2GMessage> answered(const QString &text, const QString &translated = {})
{
    const auto message = std::make_shared<P2GRemoteMessage>();
    message->timestamp = Calendar::now();
    message->type = PlainMessageType;
    message->senderType = HotelSenderType;
    message->senderName = "Hotel Miramar";
    message->text = text;
    message->translated = translated;
    return message;
}

UIImage avatar()
{
    const UIImage glyph = imageFromAttributedText(
        AttributedString(IconGlyph::person, {.font = resvanaFontWithSize(20), .color = resvanaGrayColor()}));
    // 17.5 is half of 35, which makes the grey background a circle. The size equals
    // MessageRowLayout::avatarSide, the space that the row layout reserves.
    return imageByOverlayingImage(glyph, resvanaGrayColor04(), {35, 35}, 17.5);
}

// Cell can be any class that has the constructor with style and reuse identifier, setIconImage()
// and setRow(). The result keeps its concrete type and converts to a base cell in the list given
// to addRows().
template <class Cell>
std::shared_ptr<Cell> cellFor(const P2GMessageRow &row)
{
    auto cell = std::make_shared<Cell>(UITableViewCellStyle::Default, QString());
    cell->setIconImage(avatar());
    cell->setRow(row);
    return cell;
}

void addRows(CatalogueSheet &sheet, StaticRowsTable::Cells cells)
{
    const auto table = std::make_shared<StaticRowsTable>(std::move(cells));
    // Rows of a conversation are set apart by the margins in their layout, so the table draws no
    // lines between them.
    table->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    sheet.add(table);
}

// This cell takes only a sending status and has no message row here, so cellFor() isn't used for
// it.
std::shared_ptr<UITableViewCell> progressCell(P2GMessageSendingStatus status)
{
    auto cell = std::make_shared<P2GSpecialRequestSendingProgressCell>(UITableViewCellStyle::Default, QString());
    cell->setSendingStatus(status);
    return cell;
}

// Builds the footer from the same message and status that the row gets. Callers pass the same
// status twice, once here and once as the row's sendingStatus, except for Sent, where the row
// keeps its default.
AttributedString statusOf(const std::shared_ptr<P2GMessage> &message, P2GMessageSendingStatus status)
{
    return statusStringForMessage(*message, status);
}

} // namespace

// Shows one long conversation and then, on a second card, the bubble of an empty thread. The rows
// cover runs of bubbles, a timestamp, a caption, a translation, links, requests with and without
// an open decision, and the sending states. A new state of a row can be added as one more entry in
// the list.
void showConversation(CatalogueSheet &sheet)
{
    using Text = P2GPlainTextMessageViewCell;
    using Status = P2GMessageSendingStatus;
    // These messages have names because each is used twice, as the content of its row and as the
    // source of its footer.
    const auto sending = written("Could we also have a cot?"), failed = written("And a quiet room, please.");
    const auto sent = written("Thank you!");
    // Its text is empty and its type isn't PlainMessageType, so the fallback address is the only
    // content that this sample provides.
    const auto unknown = answered({});
    unknown->type = "Map_1";
    unknown->fallbackURL = QUrl("https://www.example.com/map");
    const auto spanish = answered("¿A qué hora llegan?");
    // This sample names its language but has no translation, whereas the "Buen viaje" row below
    // has a translation and no language.
    spanish->language = "es";

    sheet.card();
    addRows(
        sheet,
        {
            cellFor<Text>({.message = written("Good morning! We arrive with the night train."),
                           .rowPosition = Top,
                           .displaysTimestampHeader = true}),
            cellFor<Text>({.message = written("Can we leave our bags at the reception before check-in?"),
                           .rowPosition = Bottom,
                           .caption = "Template"}),
            cellFor<Text>({.message = answered("Of course."), .rowPosition = Top}),
            cellFor<Text>(
                {.message = answered("The reception opens at 6:00. How to find us: www.example.com/directions"),
                 .rowPosition = Middle}),
            cellFor<Text>({.message = answered("Buen viaje, ¡hasta mañana!", "Have a good journey, see you tomorrow!"),
                           .rowPosition = Bottom}),
            cellFor<P2GDecisionMessageCell>(
                {.message = answered("You can check in at 10:00 for €20."),
                 .decision = P2GMessageDecision::Open,
                 .footer =
                     requestStatusString(SubmittedRequestStatus::WaitingForGuestResponse, "Waiting for your answer")}),
            cellFor<P2GDecisionMessageCell>(
                {.message = answered("Your parking space is reserved."),
                 .footer = requestStatusString(SubmittedRequestStatus::ApprovedFree, "Confirmed, free of charge")}),
            cellFor<P2GDecisionMessageCell>(
                {.message = answered("You asked for an extra bed."),
                 .disabled = true,
                 .footer = requestStatusString(SubmittedRequestStatus::StoppedByGuest, "Withdrawn")}),
            cellFor<Text>({.message = spanish}),
            cellFor<Text>({.message = unknown}),
            cellFor<Text>({.message = sent, .footer = statusOf(sent, Status::Sent)}),
            cellFor<Text>(
                {.message = sending, .sendingStatus = Status::Sending, .footer = statusOf(sending, Status::Sending)}),
            cellFor<Text>(
                {.message = failed, .sendingStatus = Status::Failed, .footer = statusOf(failed, Status::Failed)}),
            progressCell(Status::Sending),
            progressCell(Status::Failed),
        });

    // The empty bubble goes directly on the sheet, since it is a plain view and not a table cell.
    sheet.card("No messages yet");
    const auto empty = std::make_shared<P2GEmptyThreadMessageBubbleView>();
    empty->setMessageText("Ask Hotel Miramar anything about your stay");
    sheet.add(empty);
}

// Shows the standalone cells on two cards. The first two cells take the message and its status as
// separate arguments of setMessage(), so they are set up by hand; the last two take a
// P2GMessageRow and can use cellFor().
void showMessageCards(CatalogueSheet &sheet)
{
    const auto card = std::make_shared<P2GMessageCell>(UITableViewCellStyle::Default, QString());
    card->setIconImage(avatar());
    // The text is that of a row in showConversation(), but the request status and its wording are
    // passed on their own here, not as a finished footer string.
    card->setMessage(answered("You can check in at 10:00 for €20."), true,
                     SubmittedRequestStatus::WaitingForGuestResponse, "Waiting for your answer", false);
    const auto own = std::make_shared<P2GUserMessageCell>(UITableViewCellStyle::Default, QString());
    own->setIconImage(avatar());
    own->setMessage(written("Can we check in early?"), P2GMessageSendingStatus::Failed, false,
                    "Usually answers within 2 hours", false);
    sheet.card();
    addRows(sheet, {card, own});
    // A second card keeps the row-based cells apart from the two above.
    sheet.card();
    addRows(sheet,
            {
                cellFor<P2GMessageTableViewCell>(
                    {.message = written("A more compact row"), .displaysTimestampHeader = true}),
                cellFor<P2GMessageSpecialRequestTableViewCell>(
                    {.message = answered("An extra bed costs €15."), .decision = P2GMessageDecision::Open}),
            });
}

// Shows the tab view with the message input in one tab and a placeholder in the other.
void showMessageInput(CatalogueSheet &sheet)
{
    const auto input = std::make_shared<P2GMessageInputView>(120, 44);
    // A bubble with a short text stands in for the requests menu, so the second tab has something
    // to show.
    const auto prompt = std::make_shared<P2GEmptyThreadMessageBubbleView>();
    prompt->setMessageText("The requests menu");
    const auto tabs = std::make_shared<P2GAccessoryTabView>();
    // Each tab consists of an icon, a title and the view that belongs to it.
    tabs->setTabs(
        {{IconGlyph::outlinedMessage, "Message", input}, {IconGlyph::outlinedRoomService, "Requests", prompt}});
    sheet.card();
    // An empty view as tall as the tab bar, added first so that this much room stays free above
    // the tabs.
    const auto space = std::make_shared<UIView>();
    sheet.add(space, P2GAccessoryTabView::tabBarHeight);
    sheet.add(tabs);
}
