// The commands by which menus and windows start what another folder brings. One that nobody has registered is
// a disabled entry.
#pragma once

enum class CommandId {
    // tournament files and the program
    New,
    Open,
    SaveAs,
    Close,
    Clear,
    Exit,
    Panel,
    PrintConfig,
    Help,
    Signup,
    Homepage,

    // files from other places
    ImportExports,
    Vm4Save,
    Vm4Single,
    Vm4Multiple,
    Vm5Load,
    Vm5Browse,
    GifLoad,

    // the tournament
    Details,
    Links, // to the pages of the online entry service
    Days,
    AddResults,
    MatchCounts,

    Players,
    PlayersDetails,
    PlayersDelete,
    PlayersAssign, // to a folder
    PlayersFiles,
    Folders,

    Events,
    EventsManage,
    EventsImport,
    EventsExport,
    AddToEvent,
    Doubles, // resolve them into teams

    DrawConfig,
    DrawForceConfig,
    DrawLoad,
    DrawKeepEdits, // asks about the unsaved ones of a tournament that was just opened
    DrawMatch,     // show it in its draw
    DrawByesThru,
    DrawSearch,
    DrawAlias,
    DrawText,
    Patterns, // of seeding

    ScheduleEvent,
    ScheduleMatch,
    ScheduleRefresh, // lists the unscheduled matches anew
    OtherMatches,    // of a match's players
};
