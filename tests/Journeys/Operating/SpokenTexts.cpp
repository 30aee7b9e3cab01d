/*
 * Plays the part of a screen reader: it receives Qt's accessibility events and collects the texts
 * that would be spoken. The constructor hooks the object into Qt, and from then on hear() compares
 * each event with what is remembered of the control and decides whether something is said. Qt's
 * hooks are plain functions without a context, so the static listener leads them to the object,
 * which means that only one can be in use at a time.
 */
#include "Journeys/Operating/SpokenTexts.h"

#include "Platform/Accessibility/AccessibleScreen.h"
#include "Platform/Views/UIScreen.h"

#include <private/qguiapplication_p.h>
#include <qpa/qplatformaccessibility.h>
#include <qpa/qplatformintegration.h>

static SpokenTexts *listener = nullptr;

static void setActive(bool isActive)
{
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(isActive);
}

SpokenTexts::SpokenTexts()
{
    QAccessible::installFactory([](const QString &, QObject *object) -> QAccessibleInterface * {
        return listener && object == &listener->window_ ? new AccessibleScreen(&listener->window_) : nullptr;
    });
    // Must precede the query, because the factory returns null while there is no listener.
    listener = this;
    QAccessible::queryAccessibleInterface(&window_);
    QAccessible::installUpdateHandler([](QAccessibleEvent *event) { listener->hear(*event); });
    setActive(true);
    listen();
}

SpokenTexts::~SpokenTexts()
{
    UIScreen::main().setOutput({});
    setActive(false);
    QAccessible::installUpdateHandler(nullptr);
    // Comes last, since the update handler dereferences listener without a check. The factory
    // stays installed and relies on the null value.
    listener = nullptr;
}

void SpokenTexts::listen()
{
    // A new reporter starts without knowledge of an earlier screen. The output callback reaches it
    // through the member, so it has to exist before the callback is set.
    reporter_ = std::make_unique<AccessibilityReporter>();
    UIScreen::main().setOutput([this] { reporter_->report(); });
    UIScreen::main().requestFrame();
}

void SpokenTexts::hear(const QAccessibleEvent &event)
{
    QAccessibleInterface *const element = event.accessibleInterface();
    if (!element || !element->isValid())
        return;
    const QAccessible::Id id = event.uniqueId();
    const QString name = element->text(QAccessible::Name), description = element->text(QAccessible::Description);
    const bool isSelected = element->state().selected;
    // An entry that exists is left as it is, so known still holds the old texts and update() can
    // notice a change.
    Known &known = known_.try_emplace(id, name, description, isSelected).first->second;
    const auto update = [&](QString &text, const QString &newText) {
        // std::exchange stores the new text for every control, but only a real change on the
        // focused one is spoken.
        if (std::exchange(text, newText) != newText && id == focus_)
            texts_ << newText;
    };
    switch (event.type()) {
    case QAccessible::Focus: {
        QStringList parts{known.name, qAccessibleRoleString(element->role()),
                          known.isSelected ? QStringLiteral("selected") : QString(), known.description};
        // Drops empty parts: a selected button without a description gives "Breakfast included,
        // Button, selected".
        parts.removeAll(QString());
        const QString text = parts.join(", ");
        // A row that a reload has replaced by an equal one isn't spoken again.
        const bool isReplaced = !QAccessible::accessibleInterface(std::exchange(focus_, id));
        if (!isReplaced || texts_.isEmpty() || texts_.back() != text)
            texts_ << text;
        break;
    }
    case QAccessible::ObjectShow:
        if (element->role() == QAccessible::Notification)
            texts_ << name;
        break;
    case QAccessible::NameChanged: update(known.name, name); break;
    case QAccessible::DescriptionChanged: update(known.description, description); break;
    case QAccessible::SelectionAdd:
    // Only remembered; it is heard when the control next gets the focus.
    case QAccessible::SelectionRemove: known.isSelected = isSelected; break;
    case QAccessible::ValueChanged:
        if (id == focus_)
            texts_ << element->text(QAccessible::Value);
        break;
    case QAccessible::StateChanged:
        if (id == focus_ && static_cast<const QAccessibleStateChangeEvent &>(event).changedStates().checked)
            texts_ << (element->state().checked ? "checked" : "not checked");
        break;
    default: break;
    }
}
