/*
 * Supplies the table with cells for a thread and passes what the guest does in them to the
 * delegate. Section 0 has one row for each entity, and an optional section 1 has a single feedback
 * row. The kind of a row selects a reuse identifier, which decides both the class of the cell and
 * how it is configured. New and visible cells go through the same refreshCell, so they can't drift
 * apart. The delegate is held weakly and checked before each use, because cells keep callbacks.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageThreadDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Translation/P2GGoogleTranslate.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Messaging/P2GImagesViewModel.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GDecisionMessageCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GSpecialRequestSendingProgressCell.h"

// An identifier also stands for the class of its cell: refreshCell casts by it, so these must
// match the registrations below.
static const QString messageCellReuseIdentifier = QStringLiteral("MessageCellReuseIdentifier");
static const QString replyCellReuseIdentifier = QStringLiteral("ReplyCellReuseIdentifier");
static const QString sendingProgressCellReuseIdentifier = QStringLiteral("SendingProgressCellReuseIdentifier");
static const QString hiddenCellReuseIdentifier = QStringLiteral("HiddenCellReuseIdentifier");
static const QString feedbackCellReuseIdentifier = QStringLiteral("kFeedbackCellReuseIdentifier");

P2GMessageThreadDataSource::P2GMessageThreadDataSource(const std::shared_ptr<P2GMessageThreadViewModel> &viewModel,
                                                       Weak<P2GMessageThreadDataSourceDelegate> delegate)
    : viewModel_(viewModel), delegate_(std::move(delegate)), rows_(viewModel)
{
}

void P2GMessageThreadDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    table.registerClassForCellReuseIdentifier<P2GPlainTextMessageViewCell>(messageCellReuseIdentifier);
    table.registerClassForCellReuseIdentifier<P2GDecisionMessageCell>(replyCellReuseIdentifier);
    table.registerClassForCellReuseIdentifier<P2GSpecialRequestSendingProgressCell>(sendingProgressCellReuseIdentifier);
    table.registerClassForCellReuseIdentifier<UITableViewCell>(hiddenCellReuseIdentifier);
    // The factory passes the identifier to the cell, since refreshCell compares it later.
    table.registerCellReuseIdentifier(feedbackCellReuseIdentifier, [] {
        return std::make_shared<RZFeedbackTableViewCell>(feedbackCellReuseIdentifier);
    });
}

// Rows

bool P2GMessageThreadDataSource::showsFeedbackCell() const
{
    // Both sides must have written, and no answer may be stored yet. The variant comes last, so it
    // is only asked for when the question could really be shown.
    return viewModel_->firstMessageWithSenderType(HotelSenderType)
        && viewModel_->firstMessageWithSenderType(GuestSenderType)
        && KeyValueStorage::defaultStorage().objectForKey(MessagingFeedbackKey).isNull()
        && trackVariant("p2g_feedback_loop") == 1;
}

int P2GMessageThreadDataSource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    // Hidden entities are counted too, which keeps a row's number equal to its index in the
    // thread.
    return section == 0 ? viewModel_->count() : 1;
}

std::shared_ptr<P2GEntity> P2GMessageThreadDataSource::entityAtIndexPath(const IndexPath &path) const
{
    return path.section == 0 ? (*viewModel_)[path.row] : nullptr;
}

double P2GMessageThreadDataSource::preferredHeightForRowAtIndexPath(const IndexPath &path, double cellWidth) const
{
    // Rows of the feedback section have no entity, so this must come before the kind is looked up.
    if (path.section != 0)
        return UITableViewAutomaticDimension;
    switch (rows_.kindOfRow(path.row)) {
    // A hidden row still exists in the table and takes up this minimal height.
    case MessageThreadRowKind::Hidden: return 1;
    case MessageThreadRowKind::SendingRequest: return UITableViewAutomaticDimension;
    case MessageThreadRowKind::Message:
    case MessageThreadRowKind::RequestMessage: break;
    }
    // The height is computed from the same kind of row description that configureMessageCell gives
    // to the cell, so the two agree as long as both use rowAtIndex.
    return P2GMessageBaseTableViewCell::heightForRow(rows_.rowAtIndex(path.row), cellWidth);
}

// Cells

const QString &P2GMessageThreadDataSource::reuseIdentifierForRow(const IndexPath &path) const
{
    // The returned reference stays valid because it refers to one of the static strings above.
    if (path.section != 0)
        return feedbackCellReuseIdentifier;
    switch (rows_.kindOfRow(path.row)) {
    case MessageThreadRowKind::Message: return messageCellReuseIdentifier;
    case MessageThreadRowKind::RequestMessage: return replyCellReuseIdentifier;
    case MessageThreadRowKind::SendingRequest: return sendingProgressCellReuseIdentifier;
    case MessageThreadRowKind::Hidden: break;
    }
    return hiddenCellReuseIdentifier;
}

std::shared_ptr<UITableViewCell> P2GMessageThreadDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                            const IndexPath &path)
{
    // The cell is requested with the identifier of this very row, so the refresh finds a match and
    // its result needs no check.
    const auto cell = table.dequeueReusableCellWithIdentifier(reuseIdentifierForRow(path));
    refreshCell(*cell, path);
    return cell;
}

bool P2GMessageThreadDataSource::refreshCell(UITableViewCell &cell, const IndexPath &path)
{
    const QString &kind = reuseIdentifierForRow(path);
    // The kind of a row can change while its cell is visible, for example when a waiting question
    // is answered. The casts below are valid only after this test.
    if (cell.reuseIdentifier() != kind)
        return false;
    if (kind == feedbackCellReuseIdentifier) {
        auto &feedbackCell = static_cast<RZFeedbackTableViewCell &>(cell);
        feedbackCell.setDelegate(this);
        feedbackCell.titleLabel()->setText(translatedStringForTag("ios_feature_feedback_tool_title"));
    } else if (kind == sendingProgressCellReuseIdentifier) {
        configureSendingProgressCell(cell, path.row);
    } else if (kind == hiddenCellReuseIdentifier) {
        // Nothing of a hidden row should react to a tap or be read out by VoiceOver.
        cell.setSelectionStyle(UITableViewCellSelectionStyle::None);
        cell.setIsAccessibilityElement(false);
    } else {
        configureMessageCell(static_cast<P2GMessageBaseTableViewCell &>(cell), path.row);
    }
    return true;
}

void P2GMessageThreadDataSource::configureMessageCell(P2GMessageBaseTableViewCell &cell, int index)
{
    const P2GMessageRow row = rows_.rowAtIndex(index);
    // The guess is stored in the message itself, which the thread shares, so later refreshes don't
    // repeat it unless it came out empty. It precedes setRow so that the cell gets a message with
    // its language filled in.
    if (row.message->language.isEmpty())
        row.message->language = P2GGoogleTranslate::suggestedLanguageOfString(row.message->text);
    // showAvatar reads the row back from the cell, so the row has to be set first.
    cell.setRow(row);
    showAvatar(cell);
    // The callback holds the entity strongly, so it still refers to the right message if the
    // thread has changed before the button is pressed.
    if (const auto local = std::dynamic_pointer_cast<P2GLocalEntity>(row.message))
        cell.messageSendErrorButtonBlock = [delegate = delegate_, local] {
            if (delegate)
                delegate->errorButtonPressedForMessage(local);
        };
    if (auto *text = dynamic_cast<P2GPlainTextMessageViewCell *>(&cell))
        text->setTranslationDelegate(this);
    auto *request = dynamic_cast<P2GDecisionMessageCell *>(&cell);
    // The identifier and the text are copied at this point, so the decision is saved with the
    // question that the row showed when it was configured.
    if (request && row.message->submittedRequestIdentifier)
        request->setReplyButtonTappedBlock([delegate = delegate_, identifier = *row.message->submittedRequestIdentifier,
                                            question = row.message->text](bool accepted) {
            if (delegate)
                delegate->saveAcceptDeclineCostDecision(accepted, identifier, question);
        });
}

void P2GMessageThreadDataSource::showAvatar(P2GMessageBaseTableViewCell &cell) const
{
    const P2GMessageRow &row = cell.row();
    // Only the first bubble of a run from the other side has an avatar.
    if (row.isViewersMessage() || !row.isFirstOfRun())
        return;
    P2GImagesViewModel &images = P2GImagesViewModel::sharedModel();
    const UIImage made = images.cachedImageForMessage(*row.message);
    // The default picture fills the gap when nothing is cached, and also replaces what a reused
    // cell showed before.
    cell.setIconImage(made.isNull() ? defaultAvatarImage_ : made);
    if (!made.isNull())
        return;
    // The cell may show another message by then.
    constexpr QSizeF size{MessageRowLayout::avatarSide, MessageRowLayout::avatarSide};
    images.makeAvatarForMessage(*row.message, size,
                                guarded(&cell, [&cell, message = row.message](const UIImage &image) {
                                    // Messages are compared by pointer, so a late picture is
                                    // dropped once the cell has moved on. A null image leaves the
                                    // default in place.
                                    if (cell.row().message == message && !image.isNull())
                                        cell.setIconImage(image);
                                }));
}

void P2GMessageThreadDataSource::configureSendingProgressCell(UITableViewCell &cell, int index)
{
    auto &progressCell = static_cast<P2GSpecialRequestSendingProgressCell &>(cell);
    // The entity is dereferenced in the next step, so this may only be called for a row of the
    // SendingRequest kind.
    const auto request = std::dynamic_pointer_cast<P2GLocalEntity>((*viewModel_)[index]);
    progressCell.setSendingStatus(viewModel_->sendingStatusForEntity(*request));
    progressCell.sendErrorButtonBlock = [delegate = delegate_, request] {
        if (delegate)
            delegate->errorButtonPressedForMessage(request);
    };
}

// Actions

bool P2GMessageThreadDataSource::canTranslateRow(const IndexPath &path) const
{
    // The entity is null in the feedback section, which ends the test before its row number is
    // mistaken for an index of the thread. Request rows are excluded even if their text could be
    // translated.
    const auto message = std::dynamic_pointer_cast<P2GMessage>(entityAtIndexPath(path));
    return message && rows_.kindOfRow(path.row) == MessageThreadRowKind::Message
        && P2GPlainTextMessageViewCell::canTranslate(*message);
}

bool P2GMessageThreadDataSource::tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto entity = entityAtIndexPath(path);
    // A row counts as editable if at least one action applies to it, either deleting or
    // translating.
    return entity && (viewModel_->canDeleteMessage(*entity) || canTranslateRow(path));
}

void P2GMessageThreadDataSource::messageCellTranslateMessage(UITableViewCell &,
                                                             const std::shared_ptr<P2GMessage> &message)
{
    if (delegate_)
        delegate_->translateMessage(message);
}

void P2GMessageThreadDataSource::feedbackCellIsUseful(RZFeedbackTableViewCell &cell, bool isUseful)
{
    if (delegate_)
        delegate_->feedbackGiven(cell, isUseful);
}
