/*
 * Moves guide photos on a background queue and records completion in the user defaults, so that
 * later launches return early; when photos are missing, the flag stays unset and the move is tried
 * again.
 */
#include "Core/Support/Storage/RZMigrationAssistant.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Storage/UserDefaults.h"

static const QString completionKey = QStringLiteral("RZMigrationAssistantGuidesMigrationCompletionStatusKey");

void RZMigrationAssistant::startAsynchronousMigration() const
{
    static const DispatchQueue queue("RZMigrationAssistant");
    // Copies the callback, so the job doesn't depend on the assistant's lifetime.
    queue.async([move = moveGuidesPhotos_] {
        const auto defaults = UserDefaults::standard();
        if (defaults->boolean(completionKey))
            return;
        const PhotosMoved moved = move();
        if (moved != PhotosMoved::MissingPhotos)
            defaults->set(completionKey, true);
        if (moved != PhotosMoved::NothingToMove) {
            const char *status = moved == PhotosMoved::Successful ? "successful" : "missing_photos";
            EventLog::skrell("guides_photos_migrated", {{"migration_status", status}});
        }
    });
}
